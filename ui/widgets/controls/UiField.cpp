/*
 * Puts a box around a text input, takes the taps itself and hands the focus on. A text set before
 * the input is there waits in m_start until onCreated() writes it; afterwards the input's own text
 * counts, and text() tidies it on each reading. Focus steers the rest: it switches the input's
 * mouse buttons, the look and a filter on the window, through which a touch beside the field ends
 * the writing.
 */
#include "ui/widgets/controls/UiField.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/controls/UiClickable.h"
#include <QGuiApplication>
#include <QInputMethod>

REGISTER(UiField)

UiField::UiField(QQuickItem* parent) : TouchItem(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(610, 112);
}

void UiField::onCreated()
{
    SetText(m_start);
    connect(input, SIGNAL(textEdited()), SLOT(Edited()));
    connect(input, SIGNAL(accepted()), SLOT(Done()));
    connect(input, SIGNAL(activeFocusChanged(bool)), SLOT(Focus(bool)));
    input->setAcceptedMouseButtons(Qt::NoButton);
}

QString UiField::text() const
{
    const QString text = input ? input->property("text").toString() : m_start;
    // Spaces may belong to a password, so it stays untouched. Lines keeps its inner line breaks,
    // while simplified() makes one space of each run of white space.
    return m_kind == Password ? text : m_kind == Lines ? text.trimmed() : text.simplified();
}

QString UiField::Seen() const { return m_kind == Password ? QString(text().size(), QChar(0x2022)) : text(); }

void UiField::SetText(const QString& text)
{
    m_start = text;
    if (input) {
        input->setProperty("text", text);
        // Has to come before ShowStart(), which may move the cursor to 0: KeepWhole() looks for
        // half an emoji just before the cursor.
        KeepWhole();
        ShowStart();
    }
    emit textChanged();
}

void UiField::KeepWhole() // cuts what is over the limit, and what is left of a cut emoji
{
    if (const int length = input->property("length").toInt(); length > limit()) // only TextInput keeps the limit
        QMetaObject::invokeMethod(input, "remove", Q_ARG(int, limit()), Q_ARG(int, length));
    const QString text = input->property("text").toString();
    // The length counts UTF-16 units, and an emoji often takes two. A cut at 24 can keep the first
    // and drop the second, which leaves a high surrogate alone at the end.
    const int end = input->property("cursorPosition").toInt();
    if (end > 0 && text[end - 1].isHighSurrogate())
        QMetaObject::invokeMethod(input, "remove", Q_ARG(int, end - 1), Q_ARG(int, end));
}

void UiField::ShowStart() // a text may be too long for the field
{
    if (!m_focused)
        input->setProperty("cursorPosition", 0);
}

void UiField::Edited()
{
    KeepWhole();
    emit textChanged();
    if (onChange)
        guard("onChange", [&] { onChange(text()); });
}

void UiField::Done()
{
    input->setFocus(false);
    if (onDone)
        guard("onDone", [&] { onDone(text()); });
}

void UiField::Write()
{
    input->forceActiveFocus();
    input->setProperty("cursorPosition", input->property("length"));
}

bool UiField::takesClick()
{
    Write();
    return true;
}

void UiField::Focus(bool here)
{
    m_focused = here;
    input->setAcceptedMouseButtons(here ? Qt::LeftButton : Qt::NoButton); // a press that scrolls brings no keyboard
    ShowStart();
    update();
    // An item gains active focus only inside a window, but may lose it because it leaves that
    // window; so window() is tested just for the loss.
    if (here)
        window()->installEventFilter(this);
    else if (window())
        window()->removeEventFilter(this);
}

bool UiField::eventFilter(QObject* window, QEvent* event)
{
    if (IsTouchBeside(this, event)) {
        QGuiApplication::inputMethod()->commit(); // completes the last word, before a button takes the text
        // When the keyboard goes, the screen moves down: not while the finger is on it.
        loop().startSteps(this, [this]() -> Steps {
            co_await WaitUntil { [] { return stage().sinceTouch() > 0; } };
            input->setFocus(false);
        });
    }
    return TouchItem::eventFilter(window, event);
}

QSGNode* UiField::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // The drawing differs by focus and bare(), so both are part of the key.
    return paintedNode(old, this, QString("field|%1%2").arg(m_focused).arg(bare()), {}, [this](QPainter& painter) {
        if (bare() && !m_focused)
            return;
        const double rim = m_focused ? 6 : 4;
        const QRectF rect = boundingRect(), inside = rect.adjusted(rim, rim, -rim, -rim);
        paint::box(painter, rect, 36, m_focused ? palette().blue.base : palette().board);
        paint::box(painter, inside, 32, palette().fieldShade);
        paint::box(painter, inside.adjusted(0, 5, 0, 0), 31, palette().cardTop);
    });
}
