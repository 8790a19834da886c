/*
 * Finds out which jigsaw turn is due, prepares its pictures, and keeps account of the pieces won.
 * StartJigsawActive takes a turn from the remote schedule or the weekly themes, compares its start
 * with the saved ones, and so goes on with the saved pictures, brings back those of the turn
 * before, or begins anew. The pictures are completed in a copy, which replaces the saved ones only
 * if this version knows them all. From then on the turn stays until the game is loaded again.
 * DoCompleteLevelAction needs _GameItemIndex to be set first; it unlocks that piece in the first
 * unfinished picture.
 */
#include "minigame/package/state/JigsawActiveManager.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "minigame/package/state/GameSaver.h"
#include "minigame/package/state/PackageAPI.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/time/TimeWindow.h"

namespace Match {

static constexpr auto scheduleKey = "match_active";
// By picture: every fifth, fourth or second piece is a hard level.
static constexpr int hardEvery[JigsawActiveManager::pictures] { 5, 4, 2 };

static const auto& config() { return GlobalGameConfig::GetConfig().mJigsawConfig_; }

JigsawActiveManager& JigsawActiveManager::Instance() { return single<JigsawActiveManager>(); }

// ---- When there is a turn

std::optional<JigsawActiveManager::Turn> JigsawActiveManager::RemoteTurn()
{
    const QString schedule = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(scheduleKey);
    // The table is built anew only if the text differs from the one last read, as this runs at
    // each look for a turn.
    if (std::exchange(m_schedule, schedule) != schedule)
        remoteDataList = GameTable(GameConfig::GetRemote(scheduleKey));

    const QDateTime now = TimeManager::ServerUtcNow();
    std::optional<Turn> found;
    for (const TableRow row : remoteDataList) {
        Quelto::TimeWindow all { .withEdges = false };
        int isOpen = 0, openLevel = 0;
        row.Read("start_time", all.start, Qt::LocalTime);
        row.Read("end_time", all.end, Qt::LocalTime);
        row.Read("cycle", all.cycleDays);
        row.Read("isopen", isOpen);
        row.Read("openlv", openLevel);
        if (isOpen != 2 || upstairs<PackageAPI>().curLevel() < openLevel || !all.start.isValid() || !all.Holds(now))
            continue;
        // Start and end are those of the round that `now` falls in, not of the row's first round:
        // IsOf compares this start with the saved one.
        const auto window = all.At(all.Round(now));
        const Turn turn { window.start, window.end,
            GlobalGameConfig::GetConfig().GetJigsawGroupConfigBy(row.Text("activeid")) };
        if (IsOf(turn, JigsawStartTime)) // the turn that is played goes on, whatever else the schedule has
            return turn;
        // The last row with a known theme wins; one with an unknown theme counts only while
        // nothing else is found. Known A, then unknown B gives A; a known C after them gives C.
        if (!found || turn.group)
            found = turn;
    }
    return found;
}

// The first match within seven days from `week` on. For Friday, March 8, it tries "3/8" to "3/14";
// the keys have no year, so a special theme returns each year.
static const JigsawActiveGroupConfig* specialOf(QDate week)
{
    for (int day = 0; day < 7; ++day)
        if (const auto found = config().mSpecialDatas_.constFind(week.addDays(day).toString("M/d"));
            found != config().mSpecialDatas_.cend())
            return &*found;
    return nullptr;
}

// dayOfWeek() is 1 for Monday to 7 for Sunday: Friday gives (5 + 2) % 7 = 0 days back, Saturday 1,
// Thursday 6.
static QDate lastFriday(const QDateTime& time) { return time.date().addDays(-((time.date().dayOfWeek() + 2) % 7)); }

std::optional<JigsawActiveManager::Turn> JigsawActiveManager::WeeklyTurn() const
{
    if (upstairs<PackageAPI>().curLevel() < config().OpenLevel)
        return {};
    const QDateTime now = TimeManager::ServerUtcNow(), friday(lastFriday(now), QTime(0, 0), Qt::UTC);
    const bool runs = JigsawStartTime >= friday && JigsawStartTime <= now;
    Turn turn { friday, friday.addDays(7), specialOf(friday.date()) };
    // A turn that runs keeps its saved start, so that IsOf knows it again. The very first turn
    // starts now, in the middle of the week if need be; later ones start on Friday.
    if (runs || !JigsawStartTime.isValid())
        turn.start = runs ? JigsawStartTime : now;
    // With 4 themes and 6 turns so far, a new turn gets theme 6 % 4 = 2. StartJigsawActive reckons
    // NowActiveIndex in the same way, so the two have to be changed together.
    if (const auto& groups = config().mActiveDatas_; !turn.group && !groups.isEmpty())
        turn.group = &groups[(runs ? NowActiveIndex : ActiveOpenCount) % groups.size()];
    return turn;
}

// Whether `turn` began at `start`. A schedule without a time zone goes by the phone's: on a journey the same turn
// begins some hours sooner or later.
bool JigsawActiveManager::IsOf(const Turn& turn, const QDateTime& start) const
{
    // A turn that starts at midnight by a phone at UTC+1 starts 8 hours sooner at UTC+9: less than
    // 12, so it is the same. Weekly turns are reckoned in UTC and have to match to the second.
    const qint64 most = mType == remote ? 12 * 3600 : 1;
    return start.isValid() && std::abs(start.secsTo(turn.start)) < most;
}

// ---- The turn's pictures

static JigsawDifficulty difficultyOf(int picture, int piece)
{
    // Pieces count from 0: in the first picture 4, 9, 14, 19 and 24 are hard, in the last one 1,
    // 3, 5 and so on. `picture` is used as an index unchecked, so callers must keep it from 0 to
    // 2.
    return (piece + 1) % hardEvery[picture] ? JigsawDifficulty::Easy : JigsawDifficulty::Hard;
}

static int drawLevel(int count, const QList<int>& taken)
{
    int level = 0;
    // The draws are limited because all levels may be taken already; then the last one drawn is
    // used a second time.
    for (int draws = 0; draws < 100; ++draws)
        if (level = chance().below(count); !taken.contains(level))
            break;
    return level;
}

// Fills what is missing: everything for a new turn; else what was damaged, and levels that this version doesn't have.
// False: this version doesn't know the pictures.
static bool fill(QMap<int, JigsawGroupInfo>& pictures, const JigsawActiveGroupConfig* group)
{
    const int counts[] { MatchLevelConfig::Count(JigsawDifficulty::Easy),
        MatchLevelConfig::Count(JigsawDifficulty::Hard) };
    for (int index = 0; index < JigsawActiveManager::pictures; ++index) {
        // [] adds the picture if it is missing. An id that is saved stays, even if `group` has
        // another one.
        auto& [id, locks, levels] = pictures[index];
        if (id.isEmpty() && group)
            id = group->mCollectProps_.value(index);
        // Pictures before this one may be filled already, so the caller must pass a copy that it
        // can throw away.
        if (!GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(id))
            return false;
        for (int piece = 0; piece < JigsawActiveManager::pieces; ++piece) {
            const int count = counts[int(difficultyOf(index, piece))];
            if (!locks.contains(piece))
                locks[piece] = true;
            // -1 stands for a missing level. Numbers used elsewhere in this picture are avoided,
            // be they of easy or hard levels; another picture may have the same ones.
            if (const int level = levels.value(piece, -1); level < 0 || level >= count)
                levels[piece] = drawLevel(count, levels.values());
        }
    }
    return true;
}

bool JigsawActiveManager::ChickActive_Jigsaw()
{
    StartJigsawActive();
    return IsActive;
}

void JigsawActiveManager::StartJigsawActive()
{
    if (IsActive)
        return;
    // These may point into a turn that is over. With the item at -1, DoCompleteLevelAction finds
    // no piece to win and returns false.
    _GameItemIndex = UnlockIndex = UnlockGroup = -1;
    HasUnlockActive = false;
    const auto turn = mType == remote ? RemoteTurn() : WeeklyTurn();
    if (!turn)
        return;
    // A wrong clock takes no pieces that were won: if it has ended a turn too early, that turn comes back once the
    // clock is right. A turn that starts in the future goes on until all its pictures are finished, and so does one
    // whose start can't be read.
    const bool isSaved = IsOf(*turn, JigsawStartTime), comesBack = !isSaved && IsOf(*turn, m_lastStart);
    const bool isToCome = JigsawStartTime > TimeManager::ServerUtcNow() && GameGroupIndex() < pictures;
    const bool goesOn = !comesBack && !m_pictures.isEmpty() && (isSaved || isToCome || !JigsawStartTime.isValid());
    auto all = goesOn ? m_pictures : comesBack ? m_lastPictures : QMap<int, JigsawGroupInfo>();
    if (!fill(all, turn->group)) // a turn for a newer version: all stays as it is saved
        return;
    IsActive = true;
    JigsawEndTime = turn->end;
    // After the swap `all` holds the pictures that were played until now. They become the turn
    // before if another one begins; if the same turn goes on, they are dropped, as m_pictures has
    // them completed.
    std::swap(m_pictures, all);
    if (!goesOn) {
        m_lastPictures = all;
        m_lastStart = std::exchange(JigsawStartTime, turn->start);
        // Special themes and turns that come back don't move the weekly themes on. lastFriday is
        // needed because the first turn may start in the middle of a week.
        if (mType == normal && !comesBack && !specialOf(lastFriday(turn->start)))
            NowActiveIndex = ActiveOpenCount++ % int(config().mActiveDatas_.size());
        upstairs<PackageAPI>().DONewTurn(comesBack);
    } else if (!JigsawStartTime.isValid())
        JigsawStartTime = turn->start;
    // Also needed if the turn goes on: levels that fill() has drawn would otherwise be drawn
    // differently at the next start.
    GameSaver::SaveGame();
}

// Goes by the pictures, not by the turn that was found: a saved turn that goes on may have other
// pictures than that one. All three ids must match, in their order.
const JigsawActiveGroupConfig* JigsawActiveManager::Group() const
{
    const auto isIt = [this](const JigsawActiveGroupConfig& group) {
        for (int index = 0; index < pictures; ++index)
            if (m_pictures.value(index).BGid != group.mCollectProps_.value(index))
                return false;
        return IsActive;
    };
    for (const auto& group : config().mActiveDatas_)
        if (isIt(group))
            return &group;
    for (const auto& group : config().mSpecialDatas_)
        if (isIt(group))
            return &group;
    return nullptr;
}

QStringList JigsawActiveManager::GetFaceIconList() const
{
    const auto* group = Group();
    return group ? group->mCollectItemFace_ : QStringList();
}

// ---- The turn's pieces

int JigsawActiveManager::GameGroupIndex() const
{
    // Stops at the first picture that is missing or has a locked piece. If all three are finished,
    // it stops at 3, for which GameCompleteIndex gives 0.
    int index = 0;
    while (m_pictures.contains(index) && m_pictures[index].IsAllComplete())
        ++index;
    return index;
}

int JigsawActiveManager::GameCompleteIndex() const { return m_pictures.value(GameGroupIndex()).CompleteCount(); }

bool JigsawActiveManager::CanStartGame(int groupIndex, int itemIndex) const
{
    if (groupIndex == -1 && itemIndex == -1)
        qWarning("groupIndex = %d , itemIndex = %d. Index Error!!!", groupIndex, itemIndex);
    // An unknown picture or piece gives false, just like one that was won.
    return m_pictures.value(groupIndex).JigsawItemLockDic.value(itemIndex);
}

JigsawDifficulty JigsawActiveManager::GetGameDifficulty(int groupIndex, int itemIndex) const
{
    if (groupIndex >= 0 && groupIndex < pictures)
        return difficultyOf(groupIndex, itemIndex);
    qWarning("_GameGroupIndex :%d Error!! Use define Diff : Easy.", groupIndex);
    return JigsawDifficulty::Easy;
}

int JigsawActiveManager::GetGameLevelIndex(int groupIndex, int itemIndex) const
{
    const auto levels = m_pictures.value(groupIndex).GameLevelIndex;
    if (!m_pictures.contains(groupIndex))
        qWarning("select Group :%d Error!!! Use define LevelIndex 0", groupIndex);
    else if (!levels.contains(itemIndex))
        qWarning("_GameCompleteIndex :%d Error!!! Use define LevelIndex 0", GameCompleteIndex());
    return levels.value(itemIndex);
}

std::shared_ptr<const MatchLevelConfig> JigsawActiveManager::LevelOf(int groupIndex, int itemIndex) const
{
    // Easy and hard levels are numbered apart, so the number means nothing without the difficulty.
    return MatchLevelConfig::Load(GetGameDifficulty(groupIndex, itemIndex), GetGameLevelIndex(groupIndex, itemIndex));
}

bool JigsawActiveManager::DoCompleteLevelAction()
{
    // The item is cleared at once, so a second call for the same level wins nothing.
    const int group = GameGroupIndex(), item = std::exchange(_GameItemIndex, -1);
    if (!CanStartGame(group, item))
        return false;
    auto& picture = m_pictures[group];
    picture.JigsawItemLockDic[item] = false;
    HasUnlockActive = true;
    // Kept apart because GameGroupIndex() moves on with a picture's last piece: after the first
    // picture it gives 1, while the easel has yet to show a piece in 0.
    UnlockGroup = group;
    UnlockIndex = item;
    if (picture.IsAllComplete()) {
        // Reached once per picture and turn, as its last lock has just opened. [] adds a new entry
        // with Count 0, which becomes 1; a picture that was finished before counts on.
        auto& [date, count, isNew] = m_collection[picture.BGid];
        date = TimeManager::UtcNow().date().toString("yyyy/M/d");
        ++count;
        isNew = true;
    }
    GameSaver::SaveGame();
    return true;
}

int JigsawActiveManager::CollectedOf(const JigsawCollectGroupConfig& group) const
{
    // Counts pictures, not how often they were finished: one with Count 3 adds 1.
    return int(std::ranges::count_if(group.mCollectProps_, [this](auto& id) { return m_collection.contains(id); }));
}

void JigsawActiveManager::SetSeen(const QString& picture)
{
    // Uses find, as [] would add a picture that the player doesn't have, and CollectedOf would
    // count it. Saves only if the picture was new until now.
    const auto found = m_collection.find(picture);
    if (found != m_collection.end() && std::exchange(found->isNew, false))
        GameSaver::SaveGame();
}

}
