/*
 * Shows text through a Text item made from a small QML template, which does the drawing and
 * wrapping. A changed property leads to refresh(), which hands the settings to that item, and on
 * to arrange(), which takes over its height and places it vertically. While type() runs, refresh()
 * passes on markup in which the letters from m_shown on are transparent; outside of typing m_shown
 * is -1.
 */
#include "engine/drawing/Label.h"
#include "engine/drawing/Fonts.h"
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include <QQmlComponent>
#include <QRegularExpression>
#include <QTextBoundaryFinder>

REGISTER(Label)

QString escaped(const QString& text) // markup would show several spaces as one, and none at a line's start
{
    static const QRegularExpression spaces("^ | (?= )", QRegularExpression::MultilineOption);
    // The order matters: escaping first leaves the entities added here intact, and line breaks go
    // last because the pattern finds line starts by them. Of three spaces between words two become
    // fixed and the last stays ordinary, so a line can still wrap there.
    return text.toHtmlEscaped().replace(spaces, "&nbsp;").replace('\n', "<br>");
}

static QQuickItem* makeFace(Label* label)
{
    struct Maker {
        QQmlComponent component { &stage().templates };
        Maker() { component.setData("import QtQuick\nText { elide: Text.ElideRight }", QUrl("qrc:/Label")); }
    };
    auto* face = qobject_cast<QQuickItem*>(single<Maker>().component.create());
    QQmlEngine::setObjectOwnership(face, QQmlEngine::CppOwnership);
    face->setParent(label);
    // The QObject parent owns the item; only the visual parent makes it appear.
    face->setParentItem(label);
    return face;
}

static bool isTag(const QString& part) { return part.size() > 1 && part.front() == '<'; }

static bool hasOwnColour(const QString& part) // pictures and emoji show, whatever the text's colour
{
    const ushort first = part.front().unicode();
    return part.startsWith("<img") || QChar::isSurrogate(first) || (first >= 0x2300 && first < 0x2c00);
}

static QStringList partsOf(const QString& markup) // tags, entities and single letters
{
    QStringList parts;
    QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, markup);
    for (qsizetype at = 0, end; at < markup.size(); at = end) {
        const QChar first = markup[at];
        // Without a closing character indexOf() gives -1, so end is 0 and the character counts as
        // a plain letter.
        end = first == '<' ? markup.indexOf('>', at) + 1 : first == '&' ? markup.indexOf(';', at) + 1 : 0;
        if (end <= 0) {
            letters.setPosition(at);
            end = letters.toNextBoundary();
        }
        parts << markup.mid(at, end - at);
    }
    return parts;
}

// All letters from the n-th on keep their place but can't be seen, so that no line breaks anew while a text is typed.
static QString hideFrom(int letter, const QStringList& parts)
{
    QString result;
    bool hidden = false;
    for (const auto& part : parts) {
        if (letter <= 0 && hasOwnColour(part))
            break; // a picture can't be hidden: it comes later, and so does the rest
        // Tags use up no letter and end a hidden stretch, so the font tags nest properly with the
        // text's own. With letter at 1 and a bold "ab", a is shown, b is hidden, and the stretch
        // closes before the bold does.
        const bool hide = !isTag(part) && letter-- <= 0;
        if (hide != std::exchange(hidden, hide))
            result += hide ? "<font color='#00000000'>" : "</font>";
        result += part;
    }
    return hidden ? result + "</font>" : result;
}

Label::Label(QQuickItem* parent) : QQuickItem(parent), m_face(makeFace(this))
{
    connect(this, &Label::changed, this, &Label::refresh);
    connect(&fonts(), &Fonts::changed, this, [this] {
        m_face->setProperty("text", QString()); // emptied: the letters are chosen anew even if the family stays
        refresh();
    });
}

void Label::componentComplete()
{
    QQuickItem::componentComplete();
    refresh();
}

void Label::setText(const QString& text)
{
    // Asked before stopTyping() resets it: the same text set again while it types must still be
    // refreshed, or its last letters would stay hidden.
    const bool wasTyping = isTyping();
    stopTyping();
    if (text != std::exchange(m_text, text) || wasTyping)
        emit changed();
}

void Label::setColor(QColor color)
{
    if (color != std::exchange(m_color, color))
        emit changed();
}

void Label::refresh()
{
    if (!isComponentComplete())
        return;
    m_face->setProperty("textFormat", m_styled || isTyping() ? "StyledText" : "PlainText");
    m_face->setProperty("font", fonts().font(m_px, m_weight));
    m_face->setProperty("color", m_color);
    m_face->setProperty("horizontalAlignment", int(m_align & Qt::AlignHorizontal_Mask));
    m_face->setProperty("wrapMode", m_lines == 1 ? "NoWrap" : "Wrap");
    m_face->setProperty("maximumLineCount", m_lines > 0 ? m_lines : INT_MAX);
    m_face->setProperty("fontSizeMode", m_shrinks ? "HorizontalFit" : "FixedSize");
    m_face->setProperty("minimumPixelSize", qRound(m_px * .7));
    m_face->setProperty("text", isTyping() ? hideFrom(m_shown, m_parts) : m_text);
    // Comes before arrange(): a label without a width of its own takes this one, and the text's
    // height depends on it.
    setImplicitWidth(m_face->implicitWidth());
    arrange();
}

void Label::arrange()
{
    m_face->setWidth(width());
    const double tall = m_face->property("contentHeight").toDouble(); // its implicit height knows nothing of shrinking
    setImplicitHeight(tall);
    const double spare = height() - tall;
    // With a height of 100 and a text of 60, centred text starts at 20 and bottom text at 40.
    m_face->setY(m_align & Qt::AlignVCenter ? spare / 2 : m_align & Qt::AlignBottom ? spare : 0);
}

void Label::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    if (now.size() != before.size())
        arrange();
}

void Label::type(double lettersPerSecond)
{
    stopTyping();
    m_parts = partsOf(m_styled ? m_text : escaped(m_text));
    const int letters = m_parts.size() - std::count_if(m_parts.begin(), m_parts.end(), isTag);
    m_shown = 0;
    refresh();
    const auto show = [=, this](double share) {
        // The small addition makes up for rounding: 6.9999999 still counts as 7 letters. The text
        // is built anew only when the number changes.
        if (const int shown = int(share * letters + 1e-6); shown != std::exchange(m_shown, shown))
            refresh();
    };
    m_typing = tw::play(tw::value(letters / lettersPerSecond, show, QEasingCurve::Linear), this);
    m_typing->completed = [this] { showAll(); };
}

void Label::showAll()
{
    if (!isTyping())
        return;
    // Typing ends before the refresh, which then hands over the whole text in its usual format.
    stopTyping();
    refresh();
    emit typed();
}

void Label::stopTyping()
{
    if (m_typing)
        m_typing->kill();
    m_shown = -1;
}
