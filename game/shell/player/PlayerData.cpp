#include "game/shell/player/PlayerData.h"
#include "base/AnalyticsUtil.h"
#include "base/AudioManager.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/bridge/BraxoSdkSettings.h"
#include "sdk/core/data/PlainName.h"
#include "sdk/core/run/EventManager.h"

static constexpr auto firstPlayKey = "firstPlayDate";

PlayerData::PlayerData()
{
    GetLocalPlayerID();
    if (firstPlayDate().isValid())
        return;
    const QDateTime firstBoard = SaveUtils::GetDate("GameData_FirstGame"); // the nearest date that older games saved
    SetFirstPlayDate(firstBoard.isValid() && firstBoard.date().year() > 1 ? firstBoard : TimeManager::UtcNow());
}

PlayerData& PlayerData::Instance() { return single<PlayerData>(); }

QDateTime PlayerData::firstPlayDate() const
{
    bool isNumber;
    const qint64 ticks = SaveUtils::GetString(firstPlayKey).toLongLong(&isNumber);
    return isNumber ? SaveUtils::FromTicks(ticks) : QDateTime();
}

void PlayerData::SetFirstPlayDate(const QDateTime& date)
{
    SaveUtils::SetString(firstPlayKey, QString::number(SaveUtils::Ticks(date)));
}

int PlayerData::CurExpLevel() const
{
    const auto* row = MergeLevelDefinition::OfExperience(Experience);
    return row ? row->level : 1;
}

int PlayerData::NextExpLevelNeedExp() const
{
    const auto* row = MergeLevelDefinition::OfExperience(Experience);
    return row ? row->CountExp : 0;
}

int PlayerData::UnCollectedExp() const
{
    const auto* row = MergeLevelDefinition::OfExperience(Experience);
    return row ? std::min(Experience - (row->AllExp - row->CountExp), row->CountExp) : 0;
}

void PlayerData::AddExperience(int delta)
{
    if (delta <= 0)
        return;
    const int before = CurExpLevel();
    Experience = ExtensionTool::SumInRange(std::max<int>(Experience, 0), delta);
    if (const int now = CurExpLevel(); before < now) {
        AnalyticsUtil::trackMainLine("PlayerLv", now);
        AchievementManager::Instance().UpdateAchievement(AchievementType::levels, now);
    }
}

bool PlayerData::IsTeamEnergyNew() const
{
    return hasTeamEnergy() && !ExtensionTool::IsDateToday(teamEnergySeen, TimeManager::ServerUtcNow());
}

QString PlayerData::GetLocalPlayerID()
{
    if (m_id->isEmpty())
        m_id = ExtensionTool::GenerateUniqueID();
    return m_id;
}

QString PlayerData::GetLocalPlayerName()
{
    const QString name = Quelto::PlainName(m_name); // older games saved the name just as it was typed
    return name.isEmpty() ? "Player_" + GetLocalPlayerID().right(6) : name;
}

void PlayerData::SetPlayerName(const QString& name)
{
    if (const QString plain = Quelto::PlainName(name); !plain.isEmpty())
        m_name = plain;
}

void PlayerData::TrySetLoginpLatformDefaultName()
{
    if (m_name.exists())
        return;
    auto& phone = Quelto::BraxoSdk::Instance();
    using namespace Quelto::BraxoSdkSettings;
    for (const char* provider : { apple, playGames, facebook, gameCenter })
        if (phone.IsProviderLinked(provider))
            return SetPlayerName(phone.GetProviderLinkedDisplayName(provider));
}

QString PlayerData::GetLocalPlayerHeadIcon() const { return m_headIcon->isEmpty() ? "Avatar6" : m_headIcon.get(); }

void PlayerData::SetLocalPlayerHeadIcon(const QString& name)
{
    if (name.isEmpty())
        return;
    m_headIcon = name;
    Quelto::EventManager::ExecuteEvent("refreshavatar");
}

QString PlayerData::GetLocalPlayerHeadIconWithAtlas(const QString& name) const
{
    return "UISpriteAtlas_Avatar[" + (name.isEmpty() ? GetLocalPlayerHeadIcon() : name) + "]";
}

void PlayerData::SetMusicOn(bool on)
{
    m_isMusicOn = on;
    TellAudio();
}

void PlayerData::SetEffectOn(bool on)
{
    m_isEffectOn = on;
    TellAudio();
}

void PlayerData::TellAudio() const
{
    auto& audio = AudioManager::Instance();
    audio.isMusicOn = IsMusicOn();
    audio.isEffectOn = IsEffectOn();
    audio.ChangeActivePlayBGM();
}

void PlayerData::TryRefreshBuyEnergyData()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (ExtensionTool::IsDateToday(BuyEnergyTime, now))
        return;
    EnergyCost = 5;
    BuyEnergyTime = now;
}

PlayerData::DailyEnergy PlayerData::BuyEnergyDailyCurrentDayWithLevel() const
{
    if (!BuyDailyEnergyTime->isValid())
        return { 0, false };
    const bool isToday = ExtensionTool::IsDateToday(BuyDailyEnergyTime, TimeManager::ServerUtcNow());
    const int bought = isToday ? BuyDailyEnergyCount : 0;
    return { std::min(bought + 1, 4), bought > 3 };
}

QDateTime PlayerData::ADGiftEnd() const { return m_adGift.End(); }
bool PlayerData::IsBuyADGift() const { return buyADTime->isValid() && ADGiftEnd() > TimeManager::ServerUtcNow(); }
void PlayerData::AddADGift() { m_adGift.Add(); }

bool PlayerData::IsSparedAdverts() const { return Pay_Totals > 0 || IsBuyADGift(); }
bool PlayerData::IsShowADGift() const { return !buyADTime->isValid() && SaveUtils::GetInt("showADCount") % 50 == 1; }
