#!/usr/bin/python3
"""Cuts content/fonts/noto-sans-* out of Noto Sans CJK. The regular weight has the characters of each language's usual sets, because
players write with them. The bold one has only those of the game's own texts: run this again when `Tools check` says that a font lacks one.

Needs Debian's packages fonts-noto-cjk, fonts-noto-cjk-extra and python3-fonttools. Characters that no set holds are drawn by
droid-sans-fallback; if a text of the game needs one, add it to OTHERS."""

import csv
from pathlib import Path

from fontTools import subset

SOURCE = "/usr/share/fonts/opentype/noto/NotoSansCJK-{}.ttc"
CONTENT = Path(__file__).parent.parent / "content"
OTHERS = ""
LANGUAGES = "日本語简体中文繁體中文"
KOREAN = "한국어"


def double_bytes(encoding, first=range(0x81, 0xFF)):
    """All characters of two bytes."""
    found = set()
    for lead in first:
        for trail in range(0x40, 0xFF):
            text = bytes([lead, trail]).decode(encoding, errors="ignore")
            if len(text) == 1:
                found.add(ord(text))
    return found


def used_in_texts(language):
    """All characters of the game's texts in a language."""
    found = set(KOREAN)
    for table in (CONTENT / "Texts").glob("*.csv"):
        with open(table, encoding="utf-8", newline="") as rows:
            for row in csv.DictReader(rows):
                found.update(row[language] or "")
    return set(map(ord, found))


def cut(weight, number, characters, target):
    """The number is that of the font in the collection."""
    options = subset.Options(font_number=number, layout_features=[], hinting=False, notdef_outline=True)
    options.drop_tables += ["BASE", "GDEF", "GPOS", "GSUB", "VORG", "vhea", "vmtx"]
    font = subset.load_font(SOURCE.format(weight), options)
    cutter = subset.Subsetter(options)
    cutter.populate(unicodes=[character for character in characters if character >= 0x2000])
    cutter.subset(font)
    subset.save_font(font, CONTENT / "fonts" / target, options)


# Kana, punctuation, full-width letters, numbers in circles, and the names by which one chooses a language.
common = {*range(0x2010, 0x2040), *range(0x2460, 0x2474), *range(0x3000, 0x3100), *range(0xFF00, 0xFFF0), *map(ord, LANGUAGES + OTHERS)}
japanese = double_bytes("euc_jp", range(0xA1, 0xFF))
simplified = double_bytes("gb2312")
# The frequent half, and of the rest what one of the neighbours counts as usual.
traditional = double_bytes("big5", range(0xA1, 0xC7)) | double_bytes("big5") & (japanese | simplified)
korean = {*range(0x3130, 0x3190), *range(0xAC00, 0xD7A4)}

for name, number, language, usual in [
    ("jp", 0, "Japanese", japanese | common),
    ("kr", 1, "Korean", korean),
    ("sc", 2, "Chinese-Simplified", simplified | common),
    ("tc", 3, "Chinese-Traditional", traditional | common),
]:
    cut("Medium", number, usual, f"noto-sans-{name}-500.otf")
    cut("Bold", number, (used_in_texts(language) | common) & usual, f"noto-sans-{name}-700.otf")
