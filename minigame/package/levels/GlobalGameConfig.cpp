/*
 * Reads the settings of the tile game from one JSON file into plain structs, all in the
 * constructor; GetConfig() gives the shared instance. The lookups by id return pointers into its
 * lists, or null. Nothing here changes the lists after construction, and code that did so could
 * leave such pointers dangling.
 */
#include "minigame/package/levels/GlobalGameConfig.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"

namespace Match {

const GlobalGameConfig& GlobalGameConfig::GetConfig() { return single<GlobalGameConfig>(); }

static QStringList textsOf(const Json& list)
{
    QStringList texts;
    for (const Json& text : list.array())
        texts << text.toQString();
    return texts;
}

static JigsawActiveGroupConfig activeGroupOf(const Json& group)
{
    // The values go to the fields by position. Several neighbours have the same type, so a new
    // order in the struct would mix them up without a compile error.
    return { group["mId_"].toQString(), group["mName_"].toQString(), textsOf(group["mCollectItemFace_"]),
        textsOf(group["mCollectProps_"]) };
}

static JigsawCollectGroupConfig collectGroupOf(const Json& group)
{
    JigsawCollectGroupConfig page { group["mId_"].toQString(), group["title_"].toQString(), {},
        textsOf(group["mCollectProps_"]) };
    // JSON keys are text, so the number of pictures is parsed from them. The QMap then sorts the
    // chests by number, 3 before 10, where text would put "10" first.
    for (const auto& [pictures, rewards] : group["rewardDict"].object())
        page.rewardDict[QString::fromStdString(pictures).toInt()] = textsOf(rewards);
    return page;
}

GlobalGameConfig::GlobalGameConfig()
{
    const Json file = Json::parse(catalogue().read("settings/Match_GlobalGameConfig.json"));
    // Lifts a zero or negative setting to 1, so that no price is free and a life takes at least a
    // second to come back. `common` refers into `file`, which must outlive the lambda.
    const auto read
        = [&common = file["mCommonConfig_"]](const char* name) { return std::max(1, int(common[name].toInt())); };
    mCommonConfig_ = { read("mPowerMaxValue_"), std::chrono::seconds(read("mPowerRecoveryTime_")),
        read("mUsePropRecycleCostGold_"), read("mUsePropRollBackCostGold_"), read("mUsePropShuffleCostGold_"),
        read("mPieceCostCoins_") };

    const Json& jigsaw = file["mJigsawConfig_"];
    // Unlike the common settings, this level is taken as it stands, without a lower bound of 1.
    mJigsawConfig_.OpenLevel = int(jigsaw["OpenLevel"].toInt());
    for (const Json& group : jigsaw["mActiveDatas_"].array())
        mJigsawConfig_.mActiveDatas_ << activeGroupOf(group);
    for (const auto& [day, group] : jigsaw["mSpecialDatas_"].object())
        mJigsawConfig_.mSpecialDatas_[QString::fromStdString(day)] = activeGroupOf(group);
    for (const Json& picture : file["mJigsawCollectConfig_"].array())
        mJigsawCollectConfig_.push_back({ picture["mId_"].toQString(), picture["mIcon_"].toQString(),
            picture["mNameStr_"].toQString(), picture["mDescStr_"].toQString() });
    for (const Json& page : file["mJigsawCollectGroupConfig_"].array())
        mJigsawCollectGroupConfig_ << collectGroupOf(page);
}

template <class T> static const T* findBy(const QList<T>& all, const QString& id)
{
    // Searches from the front, so of two entries with the same id the first is found. `all` is a
    // reference to the caller's list, which is why the pointer is still good after the return.
    const auto found = std::ranges::find(all, id, &T::mId_);
    return found == all.end() ? nullptr : &*found;
}

const JigsawActiveGroupConfig* GlobalGameConfig::GetJigsawGroupConfigBy(const QString& id) const
{
    return findBy(mJigsawConfig_.mActiveDatas_, id);
}

const JigsawCollectItemConfig* GlobalGameConfig::GetJigsawItemConfigBy(const QString& id) const
{
    return findBy(mJigsawCollectConfig_, id);
}

const JigsawCollectGroupConfig* GlobalGameConfig::GetJigsawCollectGroupConfigBy(const QString& id) const
{
    return findBy(mJigsawCollectGroupConfig_, id);
}

}
