"""How content/items.json is read: an item says there what is its own, and the rest follows here. What it says wins."""
import json, math, sys

GOODS, PRODUCERS, OTHERS, REWARDS = 1, 2, 3, 9
INHERITED = "board", "book", "from", "makes", "origin" # fields that an item passes on to the rest of its chain
WINDOWS = dict.fromkeys(("simple", "universal", "splitUp"), "universal") | dict.fromkeys(
    ("container", "finiteContainer", "produced", "boxed"), "count") | dict.fromkeys(
    ("consumable", "booster", "timeBoster"), "special") | dict.fromkeys(
    ("bag", "cardpack", "clean", "nocdbuff", "used"), "description") # all other categories have a window that shows what comes out

# How many of a thousand goods are of level 1, 2, 3 and 4, by the level of their producer, and how its chains share them.
GIVES = {1: (800, 200), 4: (900, 100), 5: (800, 200), 6: (680, 260, 60), 7: (560, 300, 140), 8: (460, 320, 220), 9: (360, 340, 300),
         10: (280, 340, 300, 80), 11: (220, 320, 320, 140), 12: (180, 300, 340, 180)}
SHARES = {1: (1,), 2: (.55, .45), 3: (.4, .33, .27)}
PACKS = {"Season_Pack1": 6, "Season_Pack2": 3} # card packs for every thousand goods, while there is an album
BADGES = {(PRODUCERS, 4): 1, (GOODS, 5): 2, (GOODS, 6): 2, (GOODS, 7): 3} # badges that fall out of a season's items when they are made
BOX = {2: 40, 3: 30, 4: 18, 5: 9, 6: 3} # weights by level, for a pool that is only the name of a chain

def kind(item): return item["id"] // 100000
def family(item): return item["id"] // 100 # the part of the id that a chain's items share
def text(weights): return ";".join(f"{key},{weight}" for key, weight in weights.items())

def parse(file):
    try: return json.loads(file.read_text("utf8"))
    except ValueError as fault: sys.exit(f"{file}: {fault}")

def read(file):
    """All items, each with all of its fields."""
    items, chains = parse(file), {}
    for item in items:
        name, _, level = item["key"].rpartition("_")
        isAlone = not level.isdigit()
        item.setdefault("chain", item["key"] if isAlone else name)
        item.setdefault("level", 1 if isAlone else int(level))
        chains.setdefault(item["chain"], []).append(item)
    for members in chains.values():
        if "id" not in members[0]: sys.exit(f"{file}: {members[0]['key']} begins a chain and needs an id")
        members[0].setdefault("title", members[0]["name"])
        if kind(members[0]) != REWARDS: members[0].setdefault("board", "main")
        for before, item in zip(members, members[1:]):
            before.setdefault("next", item["key"])
            item.setdefault("id", before["id"] + 1)
            for field in INHERITED:
                if field in before: item.setdefault(field, before[field])
            if kind(item) == OTHERS and "category" in before: item.setdefault("category", before["category"])
    for item in items:
        if kind(item) == PRODUCERS and "makes" in item: produce(item)
        elif item.get("category") == "finiteContainer":
            item.setdefault("charges", 1)
            if item["pool"] in chains:
                item["pool"] = text({f"{item['pool']}_{level}": weight for level, weight in BOX.items()})
                item.setdefault("per", 5)
        elif kind(item) == REWARDS: item.setdefault("category", "used")
        if item.get("board", "").startswith("branch_") and (badge := BADGES.get((kind(item), item["level"]))):
            item.setdefault("extra", f"SubEXP_{badge},1")
        item.setdefault("category", "simple")
        item.setdefault("window", WINDOWS.get(item["category"], "output"))
    makers = {}
    for members in chains.values():
        for chain in next((item["makes"] for item in members if "makes" in item), ()):
            makers.setdefault(chain, []).append(next(item["key"] for item in members if "makes" in item))
    known = {item["key"]: item for item in items}
    for item in items:
        if item["chain"] in makers: item.setdefault("origin", ";".join(makers[item["chain"]]))
        if kind(item) != REWARDS: price(item, known, len(chains[item["chain"]]) == 1)
    return items

def produce(item):
    """What a producer gives, and how soon it rests: "per" things from each of its "charges". A charge is back after "cooldown"
    seconds, or at once for up to "finish" gems. Producers of the first day have it back in a minute, as orders wait
    for them. Later ones take longer, most of all when they are new: an hourglass or a breeze is worth something."""
    level, chains, isOfMain = item["level"], item["makes"], item["board"] == "main"
    gives = {f"{chain}_{n}": round(share * weight) for chain, share in zip(chains, SHARES[len(chains)])
             for n, weight in enumerate(GIVES[level], 1)}
    rules = {"charges": 3 + level // 2, "cooldown": 720 - 30 * level, "finish": level + 1}
    if level == 1: # an event's animal: it never grows
        rules = {"charges": 6, "per": 10, "cooldown": 600, "finish": 5, "worth": 50}
    elif isOfMain:
        rules |= {"per": 30 + (level - 3) // 2 * 4, "con": item["from"]}
        rules["cooldown"], rules["finish"] = (60, 1) if item["from"] <= 10 else (120 - 5 * level, 2)
    else: # a season's producer, which gives its own kind, too
        rules["per"] = 16 + (level - 3) // 2 * 2
        gives[f"{item['chain']}_1"] = 200
    gives |= PACKS
    for field, value in {"category": "container", "pool": text(gives), "energy": 1, **rules}.items(): item.setdefault(field, value)

def worth(item, known): # what an item is worth, in energy
    if "worth" in item: return item["worth"]
    if item["category"] != "finiteContainer": return 2 ** (item["level"] - 1) * (6 if kind(item) == PRODUCERS else 1)
    pool = [(known[key], int(weight)) for key, weight in (part.split(",") for part in item["pool"].split(";"))]
    return round(item["per"] * sum(worth(inside, known) * weight for inside, weight in pool) / sum(weight for _, weight in pool))

def price(item, known, isAlone):
    """Sets the prices that follow from the item's worth, and its stars: how rare it is."""
    level, energy = item["level"], item.setdefault("worth", worth(item, known))
    item.setdefault("coins", 4 * energy)
    item.setdefault("gems", math.ceil(energy / 5))
    # An item with stars is celebrated when it is found, and sold only after a question: none for what a few taps give.
    item.setdefault("stars", 2 if isAlone else (level - 1) // 2 if level > (3 if kind(item) == PRODUCERS else 5) else 0)
    if "book" in item: item.setdefault("first", "coins,5" if level < 3 else f"gems,{min(3, level // 3)}")
    if kind(item) == GOODS:
        item.setdefault("sell", max(1, energy // 4))
        item.setdefault("bubble", math.ceil(energy / 8) + 1)
        if item["board"] == "main": item.setdefault("bp", round(energy * (1, 1.2, 1.4)[(family(item) - 1001) % 3]))
