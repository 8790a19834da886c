"""The orders: how content/orders.txt and festivals.txt are read, and how much each level may ask for, and of what."""
import collections, sys
import itemrules

PEOPLE = "Alex Rozez Andrew Benjamin George Lena Lily Max Robert Victoria William".split() # in the order of their portraits' numbers

def energy(level): return (15 if level <= 2 else 20) + 15 * level if level <= 10 else 165 + 10 * (level - 10)

# Each row: up to which level it holds, how many orders a level has, the lowest and the highest level of their items,
# and the most energy that one kind may take in an order. An item of level 5 takes 16: on the first day, only the two
# levels that introduce such items may ask for one.
STAGES = ((2, 4, 2, 3, 15), (5, 6, 3, 4, 15), (7, 6, 3, 5, 16), (10, 8, 3, 4, 15),
          (20, 5, 4, 6, 64), (50, 6, 5, 7, 64), (80, 7, 5, 8, 128))
def stage(level): return next(rest for last, *rest in STAGES if level <= last)
def orders(level): return stage(level)[0]
def item_levels(level): return stage(level)[1:3]
def of_a_kind(level): return stage(level)[3]

def shares(level): # shares out a level's energy: a small order, one of double size, the rest alike
    parts = [.5, *[1] * (orders(level) - 2), 2]
    return [energy(level) * part / sum(parts) for part in parts]

def lines(file, take): # calls take() with the first word of each line, and the rest of the line
    for number, line in enumerate(file.read_text("utf8").splitlines(), 1):
        word, _, rest = line.partition(" ")
        try:
            if line and word[0] != "#": take(word, rest)
        except (ValueError, IndexError) as fault: sys.exit(f"{file}, line {number}: {fault}")

def order(who, rest, items): # returns who asks, what they want (keys and counts), and their words
    wanted, words = map(str.strip, rest.split("|"))
    wanted = [(key, int(count or 1)) for count, _, key in (part.strip().rpartition(" ") for part in wanted.split(","))]
    for name, known in (who, PEOPLE), *((key, items.all) for key, _ in wanted):
        if name not in known: raise ValueError(f"there is no {name}")
    return who, wanted, words

def read(file, items):
    """The chapter's title of each level, and its orders."""
    levels, title = [], None
    def take(word, rest):
        nonlocal title
        if word == "chapter": title = rest
        elif word == "level":
            levels.append((title, []))
            if int(rest) != len(levels): raise ValueError(f"this is level {len(levels)}")
        else: levels[-1][1].append(order(word, rest, items))
    lines(file, take)
    return levels

def read_festivals(file, items):
    """The orders of each festival by their ids, and the ids of those that each opens."""
    festivals, story, number = [], 0, 0
    def take(word, rest):
        nonlocal story, number
        if word == "festival":
            festivals.append({})
            story = number = 0
            if int(rest) != len(festivals): raise ValueError(f"this is festival {len(festivals)}")
        elif word == "story": story, number = story + 1, 0
        else:
            number += 1
            orders, festival = festivals[-1], len(festivals)
            before = orders.get(f"{festival}_{story}_{number - 1}" if number > 1 else f"{festival}_0_1")
            if before: before[1].append(f"{festival}_{story}_{number}")
            orders[f"{festival}_{story}_{number}"] = order(word, rest, items), []
    lines(file, take)
    return festivals

def points(worth): return round(1.65 * worth ** .5) # what a festival's order pays: more for large ones, but small ones are worth the walk

class Items:
    def __init__(self, file):
        self.all = {item["key"]: item for item in itemrules.read(file)}
        self.chains = collections.defaultdict(list)
        for item in self.all.values(): self.chains[item["chain"]].append(item)
        self.producers = [item for item in self.all.values() if item.get("con") and item["level"] == 4]

    def worth(self, wanted): return sum(self.all[key]["worth"] * count for key, count in wanted)

    def newest(self, level): # the chains that the four newest producers make
        known = [item for item in self.producers if item["con"] <= level]
        return [chain for item in sorted(known, key=lambda item: item["con"])[-4:] for chain in item["makes"]]

    def taps(self, orders, left):
        """How many taps these orders take. `left` has what earlier orders left of each chain, and then what these
        leave. Who wants a lamp gets jewellery, too, as one producer makes both: so a level that asks for one of the two
        takes more taps than it is worth."""
        wanted, taps = collections.Counter(), 0
        for key, count in (part for order in orders for part in order):
            wanted[self.all[key]["chain"]] += self.all[key]["worth"] * count
        for producer in self.producers:
            gives = collections.Counter()
            for key, weight in (part.split(",") for part in producer["pool"].split(";")):
                gives[self.all[key]["chain"]] += self.all[key]["worth"] * int(weight) / 1000
            its = max([0, *((wanted[chain] - left[chain]) / gives[chain] for chain in gives if wanted[chain])])
            for chain in gives: left[chain] = min(200, left[chain] + its * gives[chain] - wanted[chain])
            taps += its
        return taps
