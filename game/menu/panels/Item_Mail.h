// A letter in its envelope, on the sorting shelf of the mailbox.
#pragma once
#include "game/menu/panels/PostStamp.h"
#include "sdk/cloud/mail/MailData.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class Item_Mail : public UiClickable {
    Q_OBJECT
    REF(PostStamp, stamp)
    REF(UiText, t_title)
    REF(ClockItem, endTime)
    REF(QQuickItem, go_gift)
    REF(QQuickItem, unread)
    LOOK(bool, open, SetOpen) // the envelope's letter hangs out of the mailbox's slot
public:
    explicit Item_Mail(QQuickItem* parent = nullptr);
    void Refresh(const Quelto::Mail::MailData& mail, bool isOpen, bool isRead);

    static constexpr double space = 16; // free space above the envelope

    static QString TitleOf(const Quelto::Mail::MailData& mail);
    static void ShowEnd(ClockItem* clock, const Quelto::Mail::MailData& mail);

signals:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
