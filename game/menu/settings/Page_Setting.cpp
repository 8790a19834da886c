#include "game/menu/settings/Page_Setting.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "base/VibrateSystem.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/menu/settings/AvatarItem.h"
#include "game/menu/settings/HelpDesk.h"
#include "game/menu/settings/UIPanel_ChangeName.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/bridge/BraxoSdkSettings.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/Config.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/run/GameUtil.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Page_Setting)

using Localization::Translate;
using Quelto::EventManager;
using Quelto::Mail::MailSystem;
namespace Addresses = Quelto::BraxoSdkSettings;

static Quelto::BraxoSdkBase& phone() { return Quelto::BraxoSdk::Instance(); }
static Quelto::FirebaseSystem& cloudOf() { return Quelto::FirebaseSystem::Instance(); }

void Page_Setting::OnInitUI()
{
    UIPanelBase::OnInitUI();
    auto& player = PlayerData::Instance();
    button_Sound->onChange = [&](bool on) { player.SetEffectOn(on); };
    button_Music->onChange = [&, this](bool on) {
        player.SetMusicOn(on);
        TuneIn(true);
    };
    button_Haptic->onChange = [&](bool on) {
        player.IsHapticOn = on;
        VibrateSystem::SetHapticsActive(on);
        if (on)
            VibrateSystem::Haptic(VibrateSystem::Selection);
    };

    for (const auto& [button, panel] : { std::pair<UiClickable*, const char*> { button_Mail, "UIPanel_Mail" },
             { button_Language, "UIPanel_ChooseLanguage" }, { button_RewardCode, "UIPanel_RewardCode" },
             { btn_RateUs, "UIPanel_Evaluate" }, { btn_MoreGame, "UIPanel_MoreGame" },
             { button_ChangeName, "UIPanel_ChangeName" }, { btn_Login, "UIPanel_AccountLogin" } })
        button->onClick = [=, this] { Open(panel); };
    for (const auto& [button, address] : { std::pair { button_TermsService.get(), Addresses::termsOfUse },
             { button_PrivacyPolicy.get(), Addresses::privacyPolicy },
             { btn_deleteAcount.get(), Addresses::deletionForm } })
        button->onClick = [=] { phone().DisplayUrl("", address); };
    button_Help->onClick = [] { HelpDesk::Open(); };
    btn_Rank->onClick = [] { phone().DisplayLeaderboards(); };
    btn_Achievement->onClick = [] { phone().DisplayArchievements(); };
    button_Copy->onClick = [this] { CopyPlayerID(); };
    bottomGroup->setVisible(Quelto::Config::enable_account_manager);
    btn_Rank->setVisible(Quelto::Config::enable_googleLeaderboard);
    btn_Achievement->setVisible(Quelto::Config::enable_googleAchievement);

    iconScrollView->count = [this] { return int(m_avatars.size()); };
    iconScrollView->sizeAt = [](int) { return 150; };
    iconScrollView->bind = [this](QQuickItem* cell, int row) {
        auto* portrait = static_cast<AvatarItem*>(cell);
        portrait->SetData(m_avatars[row]);
        portrait->RefreshSelect();
        portrait->onClick = [this, name = m_avatars[row]] { OnChooseHeadIcon(name); };
    };

    mailRedPoint->Ask([] {
        const int unread = MailSystem::Instance().UnreadCount();
        return unread ? QString::number(unread) : "";
    });
    UIPanel_ChangeName::changeName().listen(this, &Page_Setting::RefreshName);
    loop().startSteps(this, [this]() -> Steps {
        // An account may come meanwhile, and a name with it; and the cloud copy gets older.
        for (;; co_await WaitSeconds { 1, true }) {
            RefreshName();
            RefreshSignInState();
        }
    });
}

Steps Page_Setting::OnShowUI()
{
    const auto& player = PlayerData::Instance();
    button_Sound->SetOn(player.IsEffectOn());
    button_Music->SetOn(player.IsMusicOn());
    button_Haptic->SetOn(player.IsHapticOn);
    btn_MoreGame->setVisible(Activity_CrossPromotion::Instance().HasGames());
    TuneIn(false);
    SetMainIcon();
    SetupLanguageText();
    EventManager::RegisterEvent("RefreshEvent_LanguageChanged", this, &Page_Setting::SetupLanguageText);
    MailSystem::Instance().RefreshMail();
    UI_TutorManager::SetKnown("SettingChangePosTip"); // the player needs no lesson to find the settings

    for (auto* place : places->childItems())
        place->childItems().first()->setVisible(false);
    co_await UIPanelBase::OnShowUI();
    loop().startSteps(this, [this] { return LayThings(); });
}

// The desk answers the touch at once. What lies on it follows, each thing as soon as its pictures are made.
Steps Page_Setting::LayThings()
{
    QEasingCurve lands(QEasingCurve::OutBack);
    lands.setOvershoot(.6);
    double comes = loop().unscaledTime + .3; // by then the desk has come to rest
    for (auto* place : places->childItems()) {
        auto* thing = place->childItems().first();
        thing->setOpacity(0);
        thing->setVisible(true);
        co_await untilImagesCome();
        if (thing != pass && thing != radio) {
            motion::play(tw::fade(thing, 1, .1, QEasingCurve::Linear), thing);
            continue;
        }
        thing->setOpacity(1);
        thing->setX(thing == pass ? -1000 : 1000);
        motion::play(tw::x(thing, 0, .25, lands), thing)->delay = std::max(0., comes - loop().unscaledTime);
        comes += .06;
    }
}

Steps Page_Setting::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    EventManager::UnregisterEvent("RefreshEvent_LanguageChanged", this, &Page_Setting::SetupLanguageText);
}

void Page_Setting::Open(const char* panel) const
{
    const bool isSlip = QStringList { "UIPanel_ChangeName", "UIPanel_ChooseLanguage" }.contains(panel);
    UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIPanelData->layer), { .skipHide = isSlip });
}

void Page_Setting::SetupLanguageText()
{
    const auto write = [](auto& label, const char* key) { label->SetText(Translate(key)); };
    write(lbl_Title, "Obj/Set/Title");
    write(lbl_Citizen, "Obj/Set/Citizen");
    write(lbl_ModifyName, "Obj/Set/Name");
    write(text_GamePlayerID, "Obj/Set/Describe/Text1");
    write(stamp, "Obj/Set/Stamp");
    write(lbl_Sound, "Obj/Set/Button/Text1");
    write(lbl_Music, "Obj/Set/Button/Text2");
    write(lbl_Haptic, "Obj/Set/Button/Text3");
    write(button_Mail, "Obj/Set/Mail");
    write(button_Language, "Obj/Set/Button/Text6");
    write(button_RewardCode, "Obj/Set/Code");
    write(button_Help, "Obj/Set/Button/Text7");
    write(btn_Rank, "Obj/Chain/LeaderboardTitle");
    write(btn_Achievement, "Obj/AchievementReward/Button");
    write(btn_RateUs, "Obj/Other/Text4");
    write(btn_MoreGame, "Obj/Other/Text3");
    write(button_TermsService, "Obj/Set/Button/Text4");
    write(button_PrivacyPolicy, "Obj/Set/Button/Text5");
    write(btn_deleteAcount, "Obj/Other/Text2");
    write(lbl_Made, "Obj/Set/Made");
    lbl_versionInfo->SetText('v' + Quelto::GameUtil::GetVersion());
    RefreshName();
    RefreshSignInState();
}

// ---- The pass

void Page_Setting::RefreshName() { lbl_PlayerName->SetText(PlayerData::Instance().GetLocalPlayerName()); }

void Page_Setting::SetMainIcon()
{
    static const UiRamp wood { palette().woodLight, palette().wood, palette().wood, palette().bark };
    const auto& player = PlayerData::Instance();
    const auto& avatars = AvatarSystem::Instance();
    m_avatars = avatars.normalAvatarList() + avatars.mySpecialAvatarList();
    iconScrollView->reload();
    // - 2: the chosen portrait has neighbours on both sides
    iconScrollView->jump(std::max(0, int(m_avatars.indexOf(player.GetLocalPlayerHeadIcon())) - 2));
    playerHeadIcon->setProperty("source", player.GetLocalPlayerHeadIconWithAtlas());
    const bool hasPass = Currencies::Instance().isPassPaid();
    go_Frame->SetRamp(hasPass ? palette().honey : wood);
    lbl_PlayerName->SetColor(hasPass ? palette().honey.edge : QColor());
}

void Page_Setting::OnChooseHeadIcon(const QString& avatarName)
{
    auto& player = PlayerData::Instance();
    player.SetLocalPlayerHeadIcon(avatarName);
    playerHeadIcon->setProperty("source", player.GetLocalPlayerHeadIconWithAtlas());
    iconScrollView->refresh();

    tw::kill(stamp, true); // the pass is stamped anew, now that its picture is another
    stamp->setScale(1.6);
    motion::play(tw::scale(stamp, 1, .16, QEasingCurve::InQuad), stamp);
}

void Page_Setting::CopyPlayerID()
{
    phone().CopyText(cloudOf().FirebaseID());
    TextTipSystem::Instance().ShowTip(
        stage().worldOf(button_Copy) + QPointF(0, .1), Translate("Obj/Set/copyid/Title"), TextTipColorType::Yellow);
}

// ---- The radio

void Page_Setting::TuneIn(bool animated)
{
    constexpr double nothing = 62, townBand = 603;
    const double to = button_Music->isOn() ? townBand : nothing;
    tw::kill(needle);
    if (animated)
        motion::play(tw::x(needle, to, .5, QEasingCurve::OutCubic), needle);
    else
        needle->setX(to);
}

// ---- The note from the clouds

void Page_Setting::RefreshSignInState()
{
    const QString id = cloudOf().FirebaseID();
    const bool isGuest = id.isEmpty() || cloudOf().IsAnonymous();
    // The first eight characters tell players apart; the button copies the whole id.
    lbl_playerID->SetText((id.left(4) + ' ' + id.mid(4, 4)).trimmed());
    text_GamePlayerID->setVisible(!id.isEmpty());
    button_Copy->setVisible(!id.isEmpty());
    cloud->setProperty("grey", isGuest);
    bobbing->setProperty("m_type", cloudOf().IsSavingGame ? ObjBreathAnim::UpDown : ObjBreathAnim::none);
    lbl_CloudTitle->SetText(Translate(isGuest ? "Obj/Set/Cloud/Guest" : "Obj/Set/Cloud/Safe"));
    btn_Login->SetText(Translate(isGuest ? "Obj/Set/Cloud/Link" : "Obj/Account/Btn"));
    if (isGuest)
        return lbl_LoginDesc->SetText(Translate("Obj/Set/Describe/Text"));

    using namespace std::chrono_literals;
    const QDateTime saved = cloudOf().FirestoreDataDate;
    const std::chrono::milliseconds age = saved.isValid() ? TimeManager::ServerUtcNow() - saved : 0ms;
    const QString ago
        = age > 0ms ? " (" + MyTimer::ReturnAge(std::max<std::chrono::milliseconds>(age, 1min)) + ")" : "";
    lbl_LoginDesc->SetText(Translate("Obj/Chain/SignSuccessDescribe") + ago);
}
