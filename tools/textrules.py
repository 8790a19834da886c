"""What the game says: the English in its groups, wherever it is written, and the rules for a translation of it."""
import pathlib, re, unicodedata, zlib
import itemrules, orderrules

LANGUAGES = re.findall(r'{ "[^"]+", "([\w-]+)" }', # all but the first one, which is English
                       (pathlib.Path(__file__).resolve().parent.parent / "base/Localization.cpp").read_text("utf8"))[1:]

def flat(groups): return {key: text for group in groups.values() for key, text in group.items()}

def mark(words): return f"{zlib.crc32(words.encode()):08x}"

def folders(content): return sorted({file.parent for file in (content / "texts").glob("*/*.json")}) # one folder for each language

def read(*files):
    """Texts of a language by key, each with the mark of the English that it translates: in the file it follows the key."""
    names = [(name.partition(" "), text) for file in files for name, text in flat(itemrules.parse(file)).items()]
    return {key: (its, text) for (key, _, its), text in names}

def changed(said, english):
    """The keys whose English has other words than those that were translated."""
    return [key for key, (its, _) in said.items() if key in english and its != mark(english[key])]

def english(content):
    """All English texts by file, group and key: the screens', the people's and the items'."""
    items = orderrules.Items(content / "items.json")
    files = sorted((content / "texts/en").glob("*.json"))
    groups = {(file.stem, group): texts for file in files for group, texts in itemrules.parse(file).items()}
    for level, (title, orders) in enumerate(orderrules.read(content / "orders.txt", items), 1):
        chapter = (level + 4) // 5
        told = groups.setdefault(("orders", f"Orders of chapter {chapter}"), {f"Obj/Chapter/Title{chapter}": title})
        told |= {f"Obj/Order/{level}_{number}": words for number, (_, _, words) in enumerate(orders, 1)}
    for number, orders in enumerate(orderrules.read_festivals(content / "festivals.txt", items), 1):
        groups["orders", f"Orders of festival {number}"] = {f"Obj/Order/Festival{key}": asked[2] for key, (asked, _) in orders.items()}
    for chain, members in items.chains.items():
        named = groups["items", f"Items: {chain}"] = {f"Obj/Chain/{chain}": members[0]["title"]}
        for item in members: named |= {f"Obj/Name/{item['key']}": item["name"], f"Obj/Desc/{item['key']}": item["desc"]}
    return groups

PLACE = re.compile(r"\{\d}|<[^>]*>") # places for a number or a name, and tags that say how something is drawn
BREAK = re.compile(r"/n|\n")
def is_name(key): return bool(re.match(r"Obj/Name/|(Season\d+|Puzzle_).*/Name$", key))

TIGHT = {"Obj/Toggle/On": 5, "Obj/Toggle/Off": 5, "Obj/Eliminate/Engery/Text3": 7, "Obj/merge/UnlockInstantly": 9}
def width(text): return sum(2 if unicodedata.east_asian_width(letter) in "WF" else 1 for letter in text) # in letters; wide ones, such as Chinese, count twice
def room(key, text):
    """How wide the translation of a text may be. Screens are tried with all words half as long again ("speak long")."""
    if key in TIGHT: return TIGHT[key]
    if key.startswith("Obj/Order/"): return 105
    return max(22, len(text)) if is_name(key) else max(len(text) + 5, len(text) * 3 // 2)

def faults(texts, english):
    """What is wrong with a language's texts, each with its key. One that is missing appears in English, and is no fault."""
    for key, (_, text) in texts.items():
        if key not in english: yield key, "has no English any more"; continue
        original, words = english[key], text.strip()
        if not words: yield key, "is empty"; continue
        if text != words: yield key, "begins or ends with a space"
        if words.isdecimal(): yield key, "is a mere number, and each such number would change its words with the language"
        if {*PLACE.findall(text)} != {*PLACE.findall(original)}:
            yield key, f"has other places than {' '.join(sorted({*PLACE.findall(original)})) or 'none'}"
        if len(BREAK.findall(text)) != len(BREAK.findall(original)): yield key, "has other line breaks than the English"
        if width(text) > room(key, original): yield key, f"is {width(text)} letters wide, and has room for {room(key, original)}"
        if text.count("!") + text.count("！") > max(1, original.count("!")): yield key, "shouts"
        if text == original and len(text.split()) > 4: yield key, "is still English"
