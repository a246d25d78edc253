/*
 * Presents the contents of a PNG file's IDAT chunks as one unbroken stream that can only be read
 * forwards. Read hands out what is left of the present chunk; when that is used up, FindNextChunk
 * walks over other chunks to the next one with data. Between calls the file stands either inside a
 * chunk's data or at the head of the next chunk, so nobody else may move it meanwhile.
 */
using System.Buffers.Binary;

namespace Engine.Platform;

/// <summary>The packed rows of a PNG file as one stream. In the file they lie in chunks, each behind its length and its kind.</summary>
/// <param name="file">At the first chunk.</param>
internal sealed class PngData(Stream file) : Stream
{
    private const int CheckLength = 4;

    private int _left; // of the present chunk

    public override bool CanRead => true;
    public override bool CanSeek => false;
    public override bool CanWrite => false;
    public override long Length => throw new NotSupportedException();
    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

    public override int Read(Span<byte> buffer)
    {
        if (_left == 0 && !FindNextChunk())
            return 0;
        // Never reads past the chunk, so one call may give less than was asked for.
        var count = file.Read(buffer[..Math.Min(buffer.Length, _left)]);
        _left -= count;
        // Steps over the checksum, which isn't compared, so that the next search begins at a
        // chunk's head.
        if (_left == 0)
            file.Seek(CheckLength, SeekOrigin.Current);
        return count;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override void Flush() { }
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();
    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    private bool FindNextChunk()
    {
        Span<byte> head = stackalloc byte[8];
        while (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) == head.Length)
        {
            _left = BinaryPrimitives.ReadInt32BigEndian(head);
            // A length beyond the range of an int arrives here as a negative number.
            if (_left < 0)
                throw new InvalidDataException("A part of the picture has no length.");
            // An empty IDAT chunk is passed over, since a Read that returns 0 would mean the end
            // of the stream.
            if (_left > 0 && head.EndsWith("IDAT"u8))
                return true;
            file.Seek(_left + CheckLength, SeekOrigin.Current);
        }

        // It may still hold the length of a skipped chunk, which Read would take for data.
        _left = 0;
        return false;
    }
}
