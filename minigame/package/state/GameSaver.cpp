/*
 * Turns the fields of GameManager and JigsawActiveManager into one JSON text, kept under a single
 * key, and back. Saving lets time pass and then writes everything; it does nothing until a load
 * has been tried, so that starting values can't replace a saved game. Loading takes what can be
 * read, even from a damaged text, and then looks for a jigsaw turn to start or to go on with. A
 * cloud copy has to be whole: it is stored under the same key and then loaded like the saved game.
 */
#include "minigame/package/state/GameSaver.h"
#include "base/TimeManager.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/saving/SaveUtils.h"
#include <QRegularExpression>

namespace Match {

using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using Quelto::SaveUtils, Quelto::ConvertExtensions::Parse, Quelto::ConvertExtensions::Text;

static constexpr auto saveKey = "QueltoPortableActive_MatchGameData";

// ---- The saved record is JSON, and some of its members are texts with JSON in them

static constexpr auto plain = R"("(?:[^"\\]++|\\.)*+"|-?\d+|true|false)", named = R"(\{[^{}]*+\})";

// The members of an object. If the text is damaged: those that are whole, and whose values match `kind`.
static Json::Object membersOf(const QString& text, const char* kind)
{
    if (const Json whole = Json::parse(text.toUtf8()); whole.isObject())
        return whole.object();
    Json::Object members;
    // The comma or brace after the value has to be there, so a member that was cut off is dropped:
    // `{"mGold_":120,"mPower_":3` gives mGold_ but no mPower_, whose number may have had more
    // digits.
    const QRegularExpression each(QString(R"re("([^"\\]+)"\s*:\s*(%1)\s*[,}])re").arg(kind));
    for (const auto& one : each.globalMatch(text))
        if (Json value = Json::parse(one.captured(2).toUtf8()); !value.isNull())
            members.emplace_back(one.captured(1).toStdString(), std::move(value));
    return members;
}

// JSON wants texts as keys, so picture 2 goes under "2"; PicturesIn turns such keys back into
// numbers.
template <class Key, class Value, class Write> static Json objectOf(const QMap<Key, Value>& all, Write write)
{
    Json::Object object;
    for (const auto& [key, value] : all.asKeyValueRange())
        object.emplace_back(QString("%1").arg(key).toStdString(), write(value));
    return object;
}

// Looks one level deeper than parsing the record does: that can succeed while a text inside it is
// broken. Empty texts pass, a record without members doesn't.
static bool isWhole(const Json& record)
{
    for (const auto& [name, value] : record.object())
        if (name.starts_with("JigsawActive_") && !value.toText().empty() && !Json::parse(value.toText()).isObject())
            return false;
    const Json& start = record["JigsawStartTime"];
    return !record.object().empty() && (start.toText().empty() || DateText::Read(start).isValid());
}

// ---- Reads and writes the fields of GameManager and JigsawActiveManager

struct SavedRecord {
    using Pictures = QMap<int, JigsawGroupInfo>;
    GameManager& game = GameManager::Instance();
    JigsawActiveManager& jigsaw = JigsawActiveManager::Instance();

    std::string Write() const
    {
        // The collection is saved as three objects, one for each part, with the picture's id as
        // key. write() makes a text of each, which `plain` can match if the record is damaged.
        const auto collection = [this](auto part) { return objectOf(jigsaw.m_collection, part).write(); };
        Json::Object record {
            { "mGold_", game.mGold_ },
            { "mPower_", game.mPower_ },
            { "mMatchProp_RollBack_Count_", game.mMatchProp_RollBack_Count_ },
            { "mMatchProp_Recycle_Count_", game.mMatchProp_Recycle_Count_ },
            { "mMatchProp_Shuffle_Count_", game.mMatchProp_Shuffle_Count_ },
            { "mSaveingTotalSecond_", game.mCurrentTotalSecond_ },
            { "mPowerRecoverySecond_", game.mPowerRecoverySecond_ },
            { "mPowerUnlimitSecond_", game.mPowerUnlimitSecond_ },
        };
        AddPictures(record, "JigsawActive_", jigsaw.m_pictures);
        record.insert(record.end(),
            {
                { "JigsawActive_CollectDate", collection([](auto& info) { return Json(info.DateTime); }) },
                { "JigsawActive_CollectCount", collection([](auto& info) { return Json(info.Count); }) },
                { "JigsawActive_CollectIsNew", collection([](auto& info) { return Json(info.isNew); }) },
                { "JigsawStartTime", DateText::Write(jigsaw.JigsawStartTime) },
                { "JigsawOpenCount", jigsaw.ActiveOpenCount },
                { "JigsawHasCollectCount", jigsaw.HasCollectedCount },
                { "JigsawNowActiveIndex", jigsaw.NowActiveIndex },
            });
        if (!jigsaw.m_lastPictures.isEmpty()) {
            // These names begin with "JigsawActive_" as well, so isWhole also checks the pictures
            // of the turn before.
            AddPictures(record, "JigsawActive_Last", jigsaw.m_lastPictures);
            record.emplace_back("JigsawLastStartTime", DateText::Write(jigsaw.m_lastStart));
        }
        return Json(record).write();
    }

    // Adds three members, each a text with an object by picture. If piece 0 of the first picture
    // is won and piece 1 isn't, the text of "LockDic" begins with {"0":{"0":false,"1":true.
    static void AddPictures(Json::Object& record, const std::string& name, const Pictures& all)
    {
        const auto same = [](auto value) { return Json(value); };
        const auto add
            = [&](const char* part, auto write) { record.emplace_back(name + part, objectOf(all, write).write()); };
        add("BGid", [](auto& picture) { return Json(picture.BGid); });
        add("LockDic", [&](auto& picture) { return objectOf(picture.JigsawItemLockDic, same); });
        add("LevelIndex", [&](auto& picture) { return objectOf(picture.GameLevelIndex, same); });
    }

    void Read(const Json& record)
    {
        // A number that is missing or can't be read leaves the field as it is. A negative one
        // becomes 0, so that NowActiveIndex, for one, can be used with % as an index.
        const auto number = [&](const char* name, auto& value) {
            if (const auto saved = Parse<std::decay_t<decltype(value)>>(Text(record[name])))
                value = std::max<std::decay_t<decltype(value)>>(0, *saved);
        };
        // Holds if the record has no time of its own. If 0 stayed there, LetTimePass would count
        // all seconds since 1970 and fill up the lives at once.
        game.mCurrentTotalSecond_ = TimeManager::ServerUtcNow().toSecsSinceEpoch();
        number("mGold_", game.mGold_);
        number("mPower_", game.mPower_);
        number("mMatchProp_RollBack_Count_", game.mMatchProp_RollBack_Count_);
        number("mMatchProp_Recycle_Count_", game.mMatchProp_Recycle_Count_);
        number("mMatchProp_Shuffle_Count_", game.mMatchProp_Shuffle_Count_);
        number("mSaveingTotalSecond_", game.mCurrentTotalSecond_);
        number("mPowerRecoverySecond_", game.mPowerRecoverySecond_);
        number("mPowerUnlimitSecond_", game.mPowerUnlimitSecond_);
        number("JigsawOpenCount", jigsaw.ActiveOpenCount);
        number("JigsawHasCollectCount", jigsaw.HasCollectedCount);
        number("JigsawNowActiveIndex", jigsaw.NowActiveIndex);
        if (const QDateTime start = DateText::Read(record["JigsawStartTime"]); start.isValid())
            jigsaw.JigsawStartTime = start;
        // Unlike JigsawStartTime, this is replaced even by a date that isn't valid: IsOf then
        // matches no turn, and none comes back.
        jigsaw.m_lastStart = DateText::Read(record["JigsawLastStartTime"]);
        jigsaw.m_pictures = PicturesIn(record, "JigsawActive_");
        jigsaw.m_lastPictures = PicturesIn(record, "JigsawActive_Last");

        jigsaw.m_collection.clear();
        // Each of the three texts can bring a picture in by itself, so one whose date was lost
        // still counts as collected.
        const auto collection = [&](const char* name, auto read) {
            for (const auto& [id, value] : membersOf(record[name].toQString(), plain))
                read(jigsaw.m_collection[QString::fromStdString(id)], value);
        };
        collection("JigsawActive_CollectDate", [](auto& info, auto& date) { info.DateTime = date.toQString(); });
        collection("JigsawActive_CollectCount", [](auto& info, auto& count) { info.Count = int(count.toInt()); });
        collection("JigsawActive_CollectIsNew", [](auto& info, auto& isNew) { info.isNew = isNew.toBool(); });
        // An entry means that the picture was finished at least once; if its count was lost, it is
        // still 0 here.
        for (auto& info : jigsaw.m_collection)
            info.Count = std::max(1, info.Count);
    }

    static Pictures PicturesIn(const Json& record, const std::string& name)
    {
        Pictures all;
        // Drops keys that aren't numbers from 0 to places - 1. A locked piece 25, say, would keep
        // its picture from being complete, as the pieces that can be won are 0 to 24.
        const auto each = [](const Json::Object& members, int places, auto read) {
            for (const auto& [key, value] : members)
                if (const auto place = Parse<int>(QString::fromStdString(key)); place && *place >= 0 && *place < places)
                    read(*place, value);
        };
        const auto pictures = [&](const char* part, const char* kind, auto read) {
            each(membersOf(record[name + part].toQString(), kind), JigsawActiveManager::pictures,
                [&](int picture, const Json& value) { read(all[picture], value); });
        };
        pictures("BGid", plain, [](auto& picture, auto& id) { picture.BGid = id.toQString(); });
        // From a damaged text, a picture's locks are rescued together or not at all, as `named`
        // matches from brace to brace. fill() later locks the pieces that have no entry.
        pictures("LockDic", named, [&](auto& picture, auto& locks) {
            each(locks.object(), JigsawActiveManager::pieces,
                [&](int piece, auto& isLocked) { picture.JigsawItemLockDic[piece] = isLocked.toBool(true); });
        });
        // Whether such a level exists isn't checked here: fill() knows how many there are, and
        // draws another for a number out of range.
        pictures("LevelIndex", named, [&](auto& picture, auto& levels) {
            each(levels.object(), JigsawActiveManager::pieces,
                [&](int piece, auto& level) { picture.GameLevelIndex[piece] = int(level.toInt()); });
        });
        return all;
    }

    void Save() const
    {
        if (!game.mLoaded_)
            return;
        // Brings the seconds that are left, and the time at which they were counted, to the same
        // moment before both are written. GetGamePropCount would do so too, but may call SaveGame
        // itself.
        game.LetTimePass();
        SaveUtils::SetString(saveKey, QString::fromStdString(Write()));
    }

    void Load()
    {
        const QString text = SaveUtils::GetString(saveKey);
        // Set even if nothing is saved yet, or a new player's game could not be saved. Save()
        // below needs it too.
        game.mLoaded_ = true;
        // A cloud copy may be loaded while a turn is on. StartJigsawActive would then return at
        // once, without a look at the pictures just read.
        jigsaw.IsActive = false;
        if (text.isEmpty())
            return;
        const Json record = membersOf(text, plain);
        Read(record);
        // membersOf returns an object for a damaged text too, so the text is parsed again to learn
        // whether something was lost.
        if (Json::parse(text.toUtf8()).isObject() && isWhole(record))
            return;
        SaveUtils::SetAside(saveKey);
        Save(); // replaces the damaged record, or it would be set aside at each start
    }
};

// The jigsaw comes last, as it compares the turn that it finds with the start and the pictures
// that Load has read.
void GameSaver::LoadGame()
{
    SavedRecord().Load();
    GameManager::Instance().changed();
    JigsawActiveManager::Instance().StartJigsawActive();
}

void GameSaver::SaveGame() { SavedRecord().Save(); }

// The text as it was last saved; time that has passed since then isn't counted in it.
QString GameSaver::UpdateDataToFirestore() { return SaveUtils::GetString(saveKey); }

bool GameSaver::SetDownLoadDataFromFirestore(const QString& data)
{
    // Stricter than Load, which would rescue what it can: a damaged copy must not replace the
    // saved game.
    if (!isWhole(Json::parse(data.toUtf8())))
        return false;
    // Stored first, as Load reads from the key. A save between the two would put the old fields
    // back over `data`.
    SaveUtils::SetString(saveKey, data);
    LoadGame();
    return true;
}

}
