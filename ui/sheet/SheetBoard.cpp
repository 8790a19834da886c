/*
 * Plays a small board of items that are looked up by key in a table. Set-up reads the table, then
 * fills the cells from a fixed start list; after that a tap explains, selects or makes, and the
 * panel beside the board follows the selected place. Put changes what lies on a place, and Select
 * refreshes what is told about it. Money and energy live in the shared SheetState, whose signal
 * updates the counters.
 */
#include "ui/sheet/SheetBoard.h"
#include "base/AudioManager.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(SheetBoard)

// The items at the start, from the left, row by row. "+": locked; "#": a box; "!": wanted by an order.
static const QStringList start { "#", "+Candy_3", "Desserts_2", "Desserts_1", "+Lamp_2", "#", //
    "Tulip_2", "Candy_1", "Blender_4", "", "!Desserts_4", "+Bakery_5",                        //
    "", "Candy_2", "", "Dairy_1", "", "Fruit_4",                                              //
    "#", "+Fruit_2", "Tulip_5", "", "+GardenTool_2", "#" };

void SheetBoard::onCreated()
{
    // The order matters: SetUpCells asks the table which items are producers, and Select needs the
    // cells to exist.
    ReadItems();
    SetUpCells();
    // "Blender_4" is at index 8: six items in the first row, then two before it.
    Select(start.indexOf("Blender_4"));
    info->onClick = [this] { UiTip::Say(info, m_items[m_places[m_selected].key].text); };
    sell->onClick = [this] { Sell(); };
    serve->onClick = [this] {
        sheetState().Give(&SheetState::coins, 85);
        // The button is disabled with the payment, so the 85 coins are given once.
        serve->SetDisabled(true);
        serve->SetText("Served");
    };

    auto& state = sheetState();
    energy->onClick = [&state] { state.Give(&SheetState::energy, 5); };
    coins->onClick = [&state] { state.Give(&SheetState::coins, 250); };
    gems->onClick = [&state] { state.Give(&SheetState::gems, 10); };
    // The purse is shared with the other pages, so what is earned or spent there shows up here
    // too.
    connect(&state, &SheetState::purseChanged, this, &SheetBoard::ShowPurse);
    // The signal tells only of changes; the first amounts have to be fetched.
    ShowPurse();
}

void SheetBoard::ReadItems()
{
    const Json table = Json::parse(catalogue().read("tables/items.json"));
    for (const Json& row : table.array()) {
        Item item { row["name"].toQString(), row["desc"].toQString(), int(row["level"].toInt()),
            int(row["coins"].toInt()) };
        for (const Json& chain : row["makes"].array())
            item.makes << chain.toQString();
        m_items.insert(row["key"].toQString(), item);
    }
}

void SheetBoard::SetUpCells()
{
    // The order of the touch items in the grid decides which entry of the list each gets, so there
    // may be no more of them than the list's 24 entries.
    for (auto* child : grid->childItems())
        if (auto* touch = qobject_cast<TouchItem*>(child)) {
            const int place = m_places.size();
            const QString& what = start[place];
            auto* cell = qobject_cast<UiCell*>(touch->childItems().first());
            m_places.push_back({ cell, {} });
            cell->SetBoxed(what == "#");
            cell->SetLocked(what.startsWith('+'));
            cell->SetWanted(what.startsWith('!'));
            // The bool serves as the number of characters to drop: "+Candy_3" gives mid(1),
            // "Candy_3", and "Tulip_2" gives mid(0), unchanged. A box keeps an empty key, so its
            // content is nowhere known.
            Put(place, cell->boxed() ? QString() : what.mid(cell->locked() || cell->wanted()));
            touch->onClick = [this, place] { Tap(place); };
        }
}

void SheetBoard::Put(int place, const QString& key)
{
    auto& [cell, there] = m_places[place];
    there = key;
    cell->SetIcon(key.isEmpty() ? QString() : "Items[" + key + "]");
    // An empty or unknown key yields a default Item that makes nothing, so such a place is no
    // producer.
    cell->SetProducer(!m_items.value(key).makes.isEmpty());
}

// Boxed and locked cells only explain themselves. A producer has to be selected first and makes
// something with the next tap; a tap on an empty place leaves the selection as it is.
void SheetBoard::Tap(int place)
{
    auto* cell = m_places[place].cell;
    if (cell->boxed() || cell->locked())
        UiTip::Say(cell, cell->boxed() ? "Who knows what is in there?" : "Dust it off with an equal one");
    else if (place == m_selected && cell->producer())
        Make();
    else if (!m_places[place].key.isEmpty())
        Select(place);
}

void SheetBoard::Select(int place)
{
    // The old mark goes first: when the same place is selected again, the other order would leave
    // it unmarked.
    m_places[m_selected].cell->SetSelected(false);
    m_selected = place;
    auto& [cell, key] = m_places[place];
    // For an empty place this is a default Item with level 0 and 0 coins, and the lines below need
    // no case of their own.
    const Item item = m_items.value(key);
    cell->SetSelected(!key.isEmpty());
    cell->setScale(.9);
    tw::play(tw::scale(cell, 1, .25, QEasingCurve::OutBack));
    itemPicture->setSource(cell->icon());
    itemName->SetText(key.isEmpty() ? "Nothing" : item.name);
    itemLine->SetText(
        QString("Level %1 · %2").arg(item.level).arg(cell->producer() ? "tap to make" : "ready to merge"));
    sell->SetText(QString::number(item.coins));
    // Producers can't be sold, nor can an empty place.
    sell->SetDisabled(key.isEmpty() || cell->producer());
}

void SheetBoard::Make()
{
    // Boxes have an empty key as well, so they must be ruled out separately. The first free place
    // in board order is taken.
    const auto free = std::find_if(
        m_places.begin(), m_places.end(), [](const Place& p) { return p.key.isEmpty() && !p.cell->boxed(); });
    const auto* from = m_places[m_selected].cell;
    // The board is checked first, so that a full one costs no energy.
    if (free == m_places.end() || !sheetState().Take(&SheetState::energy, 1)) {
        UiTip::Say(from, free == m_places.end() ? "The board is full" : "No energy left");
        return;
    }
    const QStringList chains = m_items[m_places[m_selected].key].makes;
    // The selected item must be a producer, or there would be no chain to draw from. The new item
    // is the first of its chain: "Candy" becomes "Candy_1".
    Put(free - m_places.begin(), chains[chance().below(chains.size())] + "_1");
    AudioManager::PlayEffect(&AudioClipSO::Produce);
    // Put only rewrites the entry and doesn't resize the list, so the iterator still holds.
    free->cell->setScale(.4);
    tw::play(tw::scale(free->cell, 1, .3, QEasingCurve::OutBack));
}

void SheetBoard::Sell()
{
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    // The price has to be read before Put empties the key.
    sheetState().Give(&SheetState::coins, m_items[m_places[m_selected].key].coins);
    Put(m_selected, {});
    m_places[m_selected].cell->SetWanted(false);
    // Selecting the emptied place again shows "Nothing" and disables the sell button, so nothing
    // is sold twice.
    Select(m_selected);
}

void SheetBoard::ShowPurse()
{
    const auto& state = sheetState();
    energy->SetValue(state.energy);
    coins->SetValue(state.coins);
    gems->SetValue(state.gems);
}
