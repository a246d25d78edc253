-- Users whose accounts were deleted while their games went on. The running server gives up their seats.
CREATE TABLE departed (userId TEXT PRIMARY KEY) WITHOUT ROWID;
