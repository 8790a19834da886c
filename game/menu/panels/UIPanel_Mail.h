// The mailbox: the chosen letter hangs out of its slot, the others lie in their envelopes below. What a letter holds is
// the player's as soon as the post has agreed; the panel only asks for it.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/menu/panels/PillarBox.h"
#include "game/menu/panels/PostStamp.h"
#include "game/shell/prizes/PrizeRow.h"
#include "sdk/cloud/mail/MailData.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"
#include <QSet>

class UIPanel_Mail : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, t_Title)
    REF(PillarBox, box)
    REF(QQuickItem, horn) // turns while the game asks for new letters

    REF(QQuickItem, noMailRoot)
    REF(UiText, t_NoMail)

    REF(QQuickItem, hasMailRoot)
    REF(RecyclingList, layoutTrans) // the envelopes
    REF(QQuickItem, letter)
    REF(PostStamp, stamp)
    REF(UiText, t_mailTitle)
    REF(ClockItem, endTime)
    REF(QQuickItem, scroll_Content)
    REF(UiText, t_mailContent)
    REF(QQuickItem, scroll_rewardItem)
    REF(PrizeRow, prizes)
    REF(UiButton, btn_claim)
public:
    using MailData = Quelto::Mail::MailData;

    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

    // The text of a letter from the cloud, which has one for each language, a key of the game's texts, or plain words.
    static QString GetLocalizeText(const QString& text);

private:
    void RefreshItem();
    void RefreshView();
    void SelectMail(const MailData& mail);
    void RefreshSelectMail();
    void Claim();
    void ClaimMail(const MailData& mail);
    Steps TakeAway(MailData mail);
    bool IsOpen(const MailData& mail) const;
    int RowOf(const MailData& mail) const; // -1: the letter is no longer there

    QList<MailData> mailList;
    std::optional<MailData> select_data;
    QSet<QString> m_read;    // letters opened in this panel, as the cloud may not know yet
    QSet<QString> m_claimed; // letters whose claim has no answer yet, or whose envelope is still there
    bool m_isLooking = true;
    const char* m_noMail = "Mailbox/Looking";
    tw::PlayPtr m_turning;
};
