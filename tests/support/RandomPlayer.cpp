#include "tests/support/RandomPlayer.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/shell/wallet/Currencies.h"

template <class List> static auto anyOf(const List& list)
{
    return list.isEmpty() ? typename List::value_type() : list[chance().below(int(list.size()))];
}

// What came new, less what went for good.
int RandomPlayer::Balance(const BoardEvents& events)
{
    int sum = 0;
    for (const auto& event : events) {
        ++seen[event.kind];
        switch (event.kind) {
        case BoardEvent::Merged:
        case BoardEvent::Made:
        case BoardEvent::Thrown:
        case BoardEvent::Bubble:
        case BoardEvent::ToBag:
            ++sum;
            break;
        case BoardEvent::Gone:
        case BoardEvent::UsedUp:
        case BoardEvent::Eaten:
            --sum;
            break;
        default:
            break;
        }
    }
    return sum;
}

int RandomPlayer::CountItems()
{
    const auto& board = *MergeMapData::Open();
    qsizetype boxed = 0;
    const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
    for (const auto& [type, items] : boxes.object())
        boxed += items.array().size();
    return int(board.Items().size() + board.storePackList.size() + board.topStorePackList.size()
        + board.bubbleDataList.size() + boxed);
}

int RandomPlayer::AnswerTo(const BoardEvents& events)
{
    int sum = Balance(events);
    for (const auto& [kind, item, other] : events)
        if (kind == BoardEvent::Asks)
            sum += Balance(BoardRules::UseTool(item, other));
        else if (kind == BoardEvent::NoEnergy)
            Currencies::Instance().Add(CurrencyID::Energy, 100, "test");
    return sum;
}

int RandomPlayer::Play()
{
    auto& board = *MergeMapData::Open();
    const auto item = anyOf(board.Items().items());
    const auto stored = anyOf(board.storePackList.items());
    switch (const int what = chance().below(100)) {
    default: { // what belongs together, if it finds something
        if (!item)
            return 0;
        for (const auto& other : board.Items())
            if (other != item
                && (other->PrefabName() == item->PrefabName() || other->curSwallowItemDic.contains(item->PrefabName())))
                return AnswerTo(BoardRules::Drop(item, other->GridPos));
        [[fallthrough]];
    }
    case 0 ... 34:
        return item ? AnswerTo(BoardRules::Tap(item)) : 0;
    case 35: { // a gift: what a hungry one wants, or an item of any kind
        QString gift = item && item->canSwallow ? anyOf(item->curSwallowItemDic.keys()) : "";
        const auto kind = MergeItemDefinition::MergeItemCategoryType(chance().below(MergeItemDefinition::bag + 1));
        if (const auto some = MergeItemDefinition::OfCategory(kind); gift.isEmpty() && !some.isEmpty())
            gift = anyOf(some)->PrefabName;
        RewardBoxManager::Instance().AddRewardItem(board.levelType, { gift, 1 });
        return !gift.isEmpty();
    }
    case 36 ... 40:
        return item ? AnswerTo(BoardRules::Drop(item, { chance().below(9), chance().below(10) })) : 0;
    case 41 ... 45:
        return item ? AnswerTo(BoardRules::Drop(item, anyOf(board.Items().items())->GridPos)) : 0;
    case 46 ... 47:
        if (item && item->Definition.SellValue) {
            const int sum = Balance(BoardRules::Sell(item));
            if (sum)
                m_sold = item;
            return sum;
        }
        return 0;
    case 48:
        if (m_sold) {
            const int sum = Balance(BoardRules::Revoke(m_sold));
            if (sum)
                m_sold = nullptr;
            return sum;
        }
        return 0;
    case 49 ... 50:
        if (item)
            Balance(BoardRules::ToStore(item, chance().below(7) - 1));
        return 0;
    case 51 ... 52:
        if (stored)
            Balance(BoardRules::FromStore(stored));
        return 0;
    case 53 ... 55: {
        const auto events = stored ? BoardRules::DropFromStore(stored, { 1 + chance().below(7), 1 + chance().below(8) })
                                   : BoardEvents();
        const bool merged
            = std::any_of(events.begin(), events.end(), [](auto& event) { return event.kind == BoardEvent::Merged; });
        return merged ? Balance(events) : 0; // else it only changed its place
    }
    case 56 ... 57: {
        const QString name = RewardBoxManager::Instance().TrySpawnItem(board.levelType);
        const auto* gift = MergeItemDefinition::Find(name);
        if (!gift
            || (gift->CategoryType != MergeItemDefinition::bag
                && gift->CategoryType != MergeItemDefinition::cardpack)) {
            Balance(gift ? BoardRules::FromRewardBox(name) : BoardEvents());
            return 0;
        }
        RewardBoxManager::Instance().ReduceRewardItem(board.levelType, { name, 1 }); // these are opened at once
        return -1;
    }
    case 58 ... 59: {
        const auto bubble = anyOf(board.bubbleDataList.items());
        return bubble ? Balance(BoardRules::OpenBubble(bubble)) : 0;
    }
    case 60 ... 64:
        clocks().device.set(clocks().device.now() + (what == 60 ? 600 : 1) * 1000);
        clocks().server.set(clocks().device.now());
        return AnswerTo(BoardRules::Tick());
    case 65:
        if (item && item->CanStartOpenDelay())
            item->StartOpenDelay();
        return 0;
    }
}
