// A volume on its shelf: how much of it is found, and whether a gift waits in it.
#pragma once
#include "game/menu/book/BookCover.h"
#include "game/menu/book/MergeItemBookType.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiBar.h"

class BookGroup_Item : public UiClickable {
    Q_OBJECT
    REF(BookCover, cover)
    REF(UiBar, progress_Collect)
    REF(QQuickItem, go_redPoint)
public:
    std::function<void(BookGroup_Item*)> onOpen; // not called while nothing of the volume is found

    void SetData(const BookGroup& group, const QString& shelf); // the cover leaves out the `shelf`'s name
    void RefreshUI();
    const QString& GroupId() const { return m_id; }
    bool HasGift() const { return m_hasGift; }

private:
    void BTNIconClickEvent();
    QString m_id;
    bool m_hasGift = false;
};
