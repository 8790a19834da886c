#include "game/teams/join/LeagueUnJoin_create.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/TeamDoor.h"
#include "game/teams/join/UIPanel_ChooseLeagueFlag.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QRegularExpression>

REGISTER(LeagueUnJoin_create)

static void tellFounder(const QQuickItem* over, const char* key)
{
    TextTipSystem::Instance().ShowTip(stage().worldOf(over), Localization::Translate(key), TextTipColorType::Yellow);
}

static void unfold(QObject* scale, const char* way, QEasingCurve ease = QEasingCurve::OutBack)
{
    tw::kill(scale);
    const auto show = [=](double share) { scale->setProperty(way, share); };
    tw::play(tw::value(.35, show, ease), scale)->begin();
}

const char* LeagueUnJoin_create::WhyNot(const QString& name)
{
    static const QRegularExpression allowed("\\A[a-zA-Z0-9]*\\z");
    if (name.size() < 3 || name.size() > 15)
        return "Obj/Team/CreatlengthTip";
    return allowed.match(name).hasMatch() ? nullptr : "Obj/Team/CreatLimitTip";
}

void LeagueUnJoin_create::onCreated()
{
    connect(inputTeamName->input, SIGNAL(editingFinished()), this, SLOT(OnEndEdit()));
    UIPanel_ChooseLeagueFlag::chooseFlagAct().listen(this, &LeagueUnJoin_create::ChooseFlag);
    btnChoose->onClick = [this] { UISystem::Instance().ShowUI(UIPanelData_ChooseLeagueFlag(imgTeamLogo->flag())); };
    btnTypeArrowLeft->onClick = btnTypeArrowRight->onClick = [this] { ChangeType(); };
    btnRequiredLeft->onClick = [this] { ChangeLevel(TeamDoor::LowerLevel(m_level)); };
    btnRequiredRight->onClick = [this] {
        const int own = TaskGoalsManager::Instance().curLevelIndex();
        if (m_level >= own) {
            motion::refuse(btnRequiredRight);
            tellFounder(btnRequiredRight, "Obj/Team/RequiredMaxLevel");
        }
        ChangeLevel(TeamDoor::HigherLevel(m_level, own));
    };
    btnCreate->onClick = [this] { Found(); };
}

void LeagueUnJoin_create::RefreshCreateUI()
{
    const auto say = [](auto& label, const char* key) { label->SetText(Localization::Translate(key)); };
    say(btnChoose, "Obj/Team/ChooseLogo");
    say(txtTeamType, "Obj/Team/Type");
    say(txtTeamRequired, "Obj/Team/RequiredLevel");
    say(btnCreate, "Obj/Team/OpenDoor");
    inputTeamName->SetHint(Localization::Translate("Obj/Team/Enter"));
    inputDescription->SetHint(Localization::Translate("Obj/Team/EnterDescription"));
    txtCreateCost->SetText(QString::number(LeagueManager::cost));
    inputTeamName->SetText({});
    inputDescription->SetText({});
    m_isPrivate = false;
    m_level = 0;
    RefreshTeamTypeTxt();
    RefreshRequiredLevelTxt();
}

void LeagueUnJoin_create::RefreshTeamTypeTxt()
{
    txtTeamTypeContent->SetText(TeamDoor::TypeText(!m_isPrivate));
    goOpen->setVisible(!m_isPrivate);
    goPrivate->setVisible(m_isPrivate);
}

void LeagueUnJoin_create::RefreshRequiredLevelTxt()
{
    txtLevel->SetText(QString::number(m_level));
    txtRequiredLevel->SetText(TeamDoor::LevelText(m_level));
}

void LeagueUnJoin_create::ChangeType()
{
    m_isPrivate = !m_isPrivate;
    RefreshTeamTypeTxt();
    unfold(doorSwing, "xScale");
}

void LeagueUnJoin_create::ChangeLevel(int level)
{
    if (level == m_level)
        return;
    m_level = level;
    RefreshRequiredLevelTxt();
    unfold(starTurn, "xScale");
}

void LeagueUnJoin_create::ChooseFlag(const QString& flag)
{
    imgTeamLogo->SetTeamFlag(flag);
    unfold(flagRoll, "yScale", QEasingCurve::OutQuad);
}

void LeagueUnJoin_create::OnEndEdit()
{
    if (!WhyNot(inputTeamName->text()))
        return;
    tw::kill(teamNameBG);
    teamNameBG->setOpacity(0);
    const auto blink = tw::play(tw::fade(teamNameBG, 1, .2), teamNameBG);
    blink->loops = 4;
    blink->yoyo = true;
}

void LeagueUnJoin_create::Found()
{
    CreateCloudFuncParams team;
    team.leagueName = inputTeamName->text();
    team.leagueFlag = imgTeamLogo->flag();
    team.leagueType = m_isPrivate ? "private" : "public";
    team.leagueDescription = inputDescription->text();
    team.limitCount = m_level;
    if (const char* why = WhyNot(team.leagueName)) {
        OnEndEdit();
        return tellFounder(teamNameBG, why);
    }
    const auto isFirst = AwaitAnswer(btnCreate.get());
    LeagueManager::Instance().CreateLeague(
        team,
        [=, show = createLeagueSuccess] {
            if (isFirst())
                show();
        },
        [=](const QString&) { isFirst(); });
}
