#include "game/seasons/boards/DungeonSystem.h"
#include "base/ExtensionTool.h"
#include "engine/wiring/Single.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/daily/EventPrizes.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/mainline/orders/Openings.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

static constexpr auto heartsKey = "DungeonScore";

DungeonSystem& DungeonSystem::Instance() { return single<DungeonSystem>(); }

// ---- Saving

static QMap<QString, int> readHearts(const Json& saved)
{
    QMap<QString, int> hearts;
    for (const auto& [board, count] : saved.object())
        hearts[QString::fromStdString(board)] = std::max(0, Quelto::ConvertExtensions::Int(count));
    return hearts;
}

void DungeonSystem::InitDungeonSystem()
{
    const QByteArray saved = SaveUtils::GetString(heartsKey).toUtf8();
    Json::Fault fault;
    m_hearts = readHearts(Json::parse(saved, &fault));
    if (!saved.isEmpty() && !fault.what.empty()) {
        SaveUtils::SetAside(heartsKey);
        SaveUtils::SetString(heartsKey, "");
    }
}

void DungeonSystem::SaveHearts() const { SaveUtils::SetString(heartsKey, Quelto::JsonUtil::Serialize(m_hearts)); }

Json DungeonSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "completeDungeonList", Json::Array(m_completed->begin(), m_completed->end()) },
        { "dungeonScoreDic", Quelto::ToJson(m_hearts) } };
}

void DungeonSystem::SetSaveDataFromFirestore(const Json& data)
{
    if (!data["completeDungeonList"].isArray()) // an older game's copy has no expeditions: those here stay
        return;
    QStringList completed;
    for (const Json& name : data["completeDungeonList"].array())
        completed << name.toQString();
    m_completed = completed;
    m_hearts = readHearts(data["dungeonScoreDic"]);
    SaveHearts();
}

// ---- All expeditions

DungeonState DungeonSystem::StateOf(MergeLevelType type) const
{
    const auto* dungeon = DungeonDefinition::Find(type);
    if (!dungeon)
        return DungeonState::none;
    if (m_completed->contains(GetName(type)))
        return DungeonState::finished;
    const bool isOpen = Openings::Instance().Has(GetName(type), dungeon->unlockChapter);
    return isOpen ? DungeonState::unlock : DungeonState::locked;
}

QList<DungeonSystem::Expedition> DungeonSystem::GetCurrentDungeonState() const
{
    QList<Expedition> expeditions;
    bool hasLocked = false;
    for (const auto& dungeon : DungeonDefinition::All())
        if (const auto state = StateOf(dungeon.type); state != DungeonState::locked || !std::exchange(hasLocked, true))
            expeditions << Expedition { &dungeon, state };
    return expeditions;
}

// ---- An expedition's board

bool DungeonSystem::IsOpen(MergeLevelType type) const { return StateOf(type) == DungeonState::unlock; }

QString DungeonSystem::Title(MergeLevelType type) const
{
    const auto* dungeon = DungeonDefinition::Find(type);
    return dungeon ? dungeon->faces[DungeonState::unlock].title : QString();
}

QString DungeonSystem::Story(MergeLevelType type) const
{
    const auto* dungeon = DungeonDefinition::Find(type);
    return dungeon ? dungeon->taskDescription : QString();
}

QList<BoardOrder> DungeonSystem::Open(MergeLevelType type) const
{
    if (!IsOpen(type))
        return {};
    const auto& dungeon = *DungeonDefinition::Find(type);
    if (dungeon.AmiMergeItems.isEmpty())
        return {};
    return { { .id = GetName(type), .needItemList = dungeon.AmiMergeItems } };
}

std::optional<BoardOrders::Delivered> DungeonSystem::CompleteTask(MergeLevelType type, const QString&)
{
    constexpr double itemsFly = .9;
    if (!HandIn(type, itemsFly))
        return {};
    const auto& wanted = DungeonDefinition::Find(type)->AmiMergeItems;
    return Delivered { MergeLevelManager::Instance().RemoveDateFromMap(type, wanted), {} };
}

BoardScore DungeonSystem::Score(MergeLevelType type) const
{
    const auto* dungeon = DungeonDefinition::Find(type);
    if (!dungeon || dungeon->Score.isEmpty())
        return {};
    const int hearts = m_hearts.value(GetName(type)), target = dungeon->Score.first().num;
    return { hearts, target, StateOf(type) == DungeonState::finished, hearts >= target };
}

void DungeonSystem::AddScore(MergeLevelType type, int hearts)
{
    int& all = m_hearts[GetName(type)];
    all = ExtensionTool::SumInRange(all, hearts);
    SaveHearts();
}

Rewards DungeonSystem::Prizes(MergeLevelType type) const
{
    const auto* dungeon = DungeonDefinition::Find(type);
    Rewards prizes = dungeon ? dungeon->ItemRewardList : Rewards();
    prizes.removeIf([](auto& prize) { return !GameManager::Instance().CanGive(prize); });
    return prizes;
}

bool DungeonSystem::HandIn(MergeLevelType type, double popupDelay)
{
    if (!IsOpen(type))
        return false;
    const auto& wanted = DungeonDefinition::Find(type)->AmiMergeItems;
    const auto score = Score(type);
    const bool isMet = score.target > 0 ? score.have >= score.target
                                        : !wanted.isEmpty() && MergeLevelManager::Instance().HasItems(type, wanted);
    if (!isMet)
        return false;
    m_completed = m_completed.get() + QStringList { GetName(type) };
    EventPrizes::Pay(type, Prizes(type), popupDelay);
    CheckDungeonEventByComplete(type);
    return true;
}

void DungeonSystem::ShowPanel(MergeLevelType type) { UISystem::Instance().ShowUI(UIPanelData_DungeonTask(type)); }
