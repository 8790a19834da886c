/*
 * Shows a mail as an envelope. Refresh hands the mail's data to the child items, while the paper
 * itself is painted in updatePaintNode and depends on the open flag. TitleOf and ShowEnd are
 * static, so a title and a clock can be filled the same way without an envelope.
 */
#include "game/menu/panels/Item_Mail.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "game/menu/panels/UIPanel_Mail.h"
#include <QPainterPath>

REGISTER(Item_Mail)

using Localization::Translate;
using Quelto::Mail::MailData;

Item_Mail::Item_Mail(QQuickItem* parent) : UiClickable(parent)
{
    // Qt Quick calls updatePaintNode only for items with this flag.
    setFlag(ItemHasContents);
    connect(this, &Item_Mail::lookChanged, this, &QQuickItem::update);
}

QString Item_Mail::TitleOf(const MailData& mail)
{
    const QString title = UIPanel_Mail::GetLocalizeText(mail.title);
    // A mail whose title yields no text gets a general one, so the envelope is not left blank.
    return title.isEmpty() ? Translate("Obj/Main/Tasks/Text1") : title;
}

void Item_Mail::ShowEnd(ClockItem* clock, const MailData& mail)
{
    clock->over = Translate("Obj/MailBox/SendMessage/Text1");
    // An expired_time of 0 means no end: the clock gets a null date instead of one worked out from
    // 0.
    clock->RefreshEndTime(mail.expired_time == 0 ? QDateTime() : mail.EndTime());
}

void Item_Mail::Refresh(const MailData& mail, bool isOpen, bool isRead)
{
    SetOpen(isOpen);
    stamp->ShowFor(mail.id);
    t_title->SetText(TitleOf(mail));
    ShowEnd(endTime, mail);
    go_gift->setVisible(mail.HasGift());
    unread->setVisible(!isRead);
}

static void paintEnvelope(QPainter& painter, const QRectF& rect, bool isOpen)
{
    const auto& c = palette();
    paint::shadow(painter, rect, 26, 8, 18, .6);
    const QRectF paper = paint::slab(painter, rect, 26, isOpen ? c.honey.edge : c.wood, isOpen ? c.sunTop : c.cardTop,
        isOpen ? c.sunLow : c.cardFoot, 4, 9);

    const double left = paper.left(), width = paper.width(), top = paper.top(), height = paper.height();
    // Takes shares of the paper, so the folds keep their proportions at any width.
    const auto at = [&](double x, double y) { return QPointF(left + x * width, top + y * height); };
    QColor fold = c.ink2;
    fold.setAlphaF(.07);
    QPainterPath below(at(.01, .97)); // inset, since the envelope's corners are round
    for (const QPointF corner : { at(.42, .42), at(.58, .42), at(.99, .97) })
        below.lineTo(corner);
    // Filling closes the open path along its lower edge, which makes a trapezium.
    painter.fillPath(below, fold);

    fold.setAlphaF(.17);
    QPainterPath flap(at(.012, .04));
    flap.lineTo(at(.46, .62));
    // Rounds the flap's tip: the control point lies at .7 of the height, but the curve itself
    // turns at .66.
    flap.quadTo(at(.5, .7), at(.54, .62));
    flap.lineTo(at(.988, .04));
    painter.strokePath(flap, QPen(fold, 4, Qt::SolidLine, Qt::RoundCap));
}

QSGNode* Item_Mail::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(
        old, this, open() ? "open envelope" : "envelope", paint::shadowSpill(8, 18), [this](QPainter& painter) {
            // The envelope starts below the free space and ends at 16 + 178 = 194.
            paintEnvelope(painter, { 0, space, width(), 178 }, open());
        });
}
