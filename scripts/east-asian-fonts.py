#!/usr/bin/python3
"""Cuts content/fonts/noto-sans-* out of Noto Sans CJK: the characters of each language's usual sets, in two weights.

Needs Debian's packages fonts-noto-cjk, fonts-noto-cjk-extra and python3-fonttools. Characters that no set holds are drawn by
droid-sans-fallback; `Tools check` tells if a text of the game needs one, and it can then be added to OTHERS."""

from pathlib import Path

from fontTools import subset

SOURCE = "/usr/share/fonts/opentype/noto/NotoSansCJK-{}.ttc"
TARGET = Path(__file__).parent.parent / "content" / "fonts"
WEIGHTS = {"Medium": 500, "Bold": 700}
OTHERS = ""


def double_bytes(encoding, first=range(0x81, 0xFF)):
    """All characters of two bytes."""
    found = set()
    for lead in first:
        for trail in range(0x40, 0xFF):
            text = bytes([lead, trail]).decode(encoding, errors="ignore")
            if len(text) == 1:
                found.add(ord(text))
    return found


# Kana, punctuation, full-width letters and numbers in circles.
common = {*range(0x2010, 0x2040), *range(0x2460, 0x2474), *range(0x3000, 0x3100), *range(0xFF00, 0xFFF0), *map(ord, OTHERS)}
japanese = double_bytes("euc_jp", range(0xA1, 0xFF))
simplified = double_bytes("gb2312")
# The frequent half, and of the rest what one of the neighbours counts as usual.
traditional = double_bytes("big5", range(0xA1, 0xC7)) | double_bytes("big5") & (japanese | simplified)
korean = {*range(0x3130, 0x3190), *range(0xAC00, 0xD7A4)}

# The numbers are those of the fonts in the collection.
for name, number, characters in [("jp", 0, japanese | common), ("kr", 1, korean), ("sc", 2, simplified | common), ("tc", 3, traditional | common)]:
    for weight, value in WEIGHTS.items():
        options = subset.Options(font_number=number, layout_features=[], hinting=False, notdef_outline=True)
        options.drop_tables += ["BASE", "GDEF", "GPOS", "GSUB", "VORG", "vhea", "vmtx"]
        font = subset.load_font(SOURCE.format(weight), options)
        cutter = subset.Subsetter(options)
        cutter.populate(unicodes=[character for character in characters if character >= 0x2000])
        cutter.subset(font)
        subset.save_font(font, TARGET / f"noto-sans-{name}-{value}.otf", options)
