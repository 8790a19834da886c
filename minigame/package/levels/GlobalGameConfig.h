// What the tile game is set to: lives, prices, and the jigsaws with their pictures.
// content/settings/Match_GlobalGameConfig.json
#pragma once
#include <QMap>
#include <QStringList>
#include <chrono>

namespace Match {

struct CommonConfig {
    int mPowerMaxValue_ = 0;
    std::chrono::seconds mPowerRecoveryTime_ {};                                                   // for one life
    int mUsePropRecycleCostGold_ = 0, mUsePropRollBackCostGold_ = 0, mUsePropShuffleCostGold_ = 0; // gems
    int mPieceCostCoins_ = 0; // coins, for a piece's first game in a turn
};

struct JigsawCollectItemConfig { // a picture
    QString mId_;
    QString mIcon_;               // its address
    QString mNameStr_, mDescStr_; // texts
};

struct JigsawActiveGroupConfig { // what a turn is about
    QString mId_, mName_;
    QStringList mCollectItemFace_; // its own tiles
    QStringList mCollectProps_;    // its three pictures
};

struct JigsawCollectGroupConfig { // a page of the collection
    QString mId_, title_;
    QMap<int, QStringList> rewardDict; // its chests, by how many pictures they take: "coins,100"
    QStringList mCollectProps_;
};

class GlobalGameConfig {
public:
    static const GlobalGameConfig& GetConfig();
    GlobalGameConfig(); // as the file has it

    CommonConfig mCommonConfig_;
    struct {
        QList<JigsawActiveGroupConfig> mActiveDatas_;          // in turns
        QMap<QString, JigsawActiveGroupConfig> mSpecialDatas_; // by day, "12/24": unused, like all weekly turns
        int OpenLevel = 0;                                     // the player's, for weekly turns
    } mJigsawConfig_;
    QList<JigsawCollectItemConfig> mJigsawCollectConfig_;
    QList<JigsawCollectGroupConfig> mJigsawCollectGroupConfig_;

    const JigsawActiveGroupConfig* GetJigsawGroupConfigBy(const QString& id) const; // null: there is none
    const JigsawCollectItemConfig* GetJigsawItemConfigBy(const QString& id) const;
    const JigsawCollectGroupConfig* GetJigsawCollectGroupConfigBy(const QString& id) const;
};

}
