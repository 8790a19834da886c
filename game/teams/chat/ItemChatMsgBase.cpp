#include "game/teams/chat/ItemChatMsgBase.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/TeamClock.h"

REGISTER(ItemChatMsgBase)

using Localization::Translate;

void ItemChatMsgBase::onCreated()
{
    if (!btn_Claim)
        return;
    btn_Claim->onClick = [this] {
        Act(FlyTargets::MiddleOf(btn_Claim), [cell = QPointer(this)] {
            if (cell)
                cell->RefreshUI();
        });
        RefreshUI();
    };
}

void ItemChatMsgBase::SetData(const ChatMessage& message)
{
    const bool isAnother = !m_data || m_data->messageID != message->messageID;
    m_data = message;
    if (isAnother && btn_Claim)
        btn_Claim->Renew();
    RefreshUI();
    if (isAnother && helpProgress)
        helpProgress->JumpTo(helpProgress->value());
}

void ItemChatMsgBase::RefreshUI()
{
    const auto& teams = LeagueManager::Instance();
    const QString name = m_data->speakerName;
    const bool isMine = m_data->IsMyself();
    const bool hasPass = isMine ? Currencies::Instance().isPassPaid() : teams.IsMemberHasBP(m_data->speakerUID);
    if (!m_line.isEmpty())
        txtTip->SetText(Translate(m_line, { name }));
    if (txtName) {
        txtName->SetText(name);
        txtName->SetColor(hasPass ? palette().honey.edge : QColor());
    }
    if (img_Avatar) {
        const auto& c = palette();
        const UiRamp* rings[] { &c.blue, &c.berry, &c.teal, &c.coral }; // honey is for those with the month's pass
        img_Avatar->SetRamp(isMine ? c.green : *rings[qHash(m_data->speakerUID) % std::size(rings)]);
        img_Avatar->Show(isMine ? PlayerData::Instance().GetLocalPlayerHeadIcon() : m_data->speakerAvatar, hasPass);
    }
    if (txtCountDown) {
        const QString age = MyTimer::ReturnAge(TeamClock::Now() - m_data->sendDate);
        txtCountDown->SetText(age.isEmpty() ? Translate("Obj/Account/JustNow") : age);
    }
}

void ItemChatMsgBase::ShowProgress(qsizetype count, int of)
{
    helpProgress->SetText(QString("%1/%2").arg(count).arg(of));
    helpProgress->SetValue(double(count) / of);
}

bool ItemChatMsgBase::CanHelp(const ChatMsg_Request& request)
{
    return request.CanHelp() && !LeagueManager::Instance().IsBanned();
}

void ItemChatMsgBase::ShowButton(bool canAct, const QString& text)
{
    btn_Claim->SetText(Translate(text));
    btn_Claim->SetDisabled(!canAct);
    btn_Claim->SetWaiting(canAct && LeagueManager::Instance().IsUnderway(*m_data));
}
