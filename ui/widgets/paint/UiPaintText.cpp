#include "engine/drawing/Fonts.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/paint/UiPaint.h"
#include <QFontMetricsF>
#include <QPainterPath>
#include <QRegularExpression>
#include <QTextBoundaryFinder>
#include <QTextLayout>

namespace paint {

Lettering on(const UiRamp& ramp, double size, double outline)
{
    if (!ramp.dark)
        return { .size = size, .color = palette().ink };
    return { .size = size, .outline = outline > 0 ? outline : std::max(3., size * .08), .edge = ramp.edge };
}

QFont font(const Lettering& lettering)
{
    QFont font = fonts().font(lettering.size, lettering.weight);
    font.setHintingPreference(QFont::PreferNoHinting); // the same widths at every window size
    return font;
}

QSizeF measure(const QString& text, const Lettering& lettering)
{
    const QFontMetricsF metrics(font(lettering));
    return { metrics.horizontalAdvance(text) + 2 * lettering.outline, metrics.height() };
}

double heavier(const Lettering& lettering) { return std::min(lettering.outline * .75, 3.5); }

// The outline of one letter as the screen shows it, made once: most texts, and above all numbers that count up, are
// then only put together.
struct LetterEdge {
    QImage image;
    QPoint corner; // from the letter's place
};

static LetterEdge makeEdge(const QPainterPath& letter, const Lettering& look, const QTransform& toPixels)
{
    const QPen pen(Qt::black, 2 * look.outline, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
    QPainterPath around = QPainterPathStroker(pen).createStroke(letter);
    around.addPath(around.translated(0, heavier(look)));
    around.setFillRule(Qt::WindingFill);
    around = toPixels.map(around);
    const QRect area = around.boundingRect().toAlignedRect().adjusted(-1, -1, 1, 1);
    const auto image = paintedImage(area.size(), [&](QPainter& painter) {
        painter.translate(-area.topLeft());
        painter.fillPath(around, look.edge);
    });
    return { image, area.topLeft() };
}

static void paintEdges(QPainter& painter, const QTextLayout& layout, QPointF corner, const Lettering& look)
{
    using Key = std::tuple<QString, int, double, quint32, double, QRgb, double, double, int, int>;
    static std::map<Key, LetterEdge> made;
    if (made.size() > 3000)
        made.clear();

    const QTransform toPixels = painter.worldTransform();
    painter.save();
    painter.resetTransform();
    for (const auto& run : layout.glyphRuns()) {
        const QRawFont font = run.rawFont();
        const QString family = font.familyName();
        if (family.contains("Emoji")) // Qt loses a coloured picture for good if it is asked for its outline
            continue;
        const auto letters = run.glyphIndexes();
        const auto places = run.positions();
        for (int i = 0; i < letters.size(); ++i) {
            const QPointF place = toPixels.map(corner + places[i]);
            const QPoint pixel(std::floor(place.x()), std::floor(place.y()));
            const QPoint quarter = ((place - pixel) * 4).toPoint(); // the place within the pixel
            const Key key(family, font.weight(), font.pixelSize(), letters[i], look.outline, look.edge.rgba(),
                toPixels.m11(), toPixels.m12(), quarter.x(), quarter.y());
            auto edge = made.find(key);
            if (edge == made.end()) {
                const QTransform turn(
                    toPixels.m11(), toPixels.m12(), toPixels.m21(), toPixels.m22(), quarter.x() / 4., quarter.y() / 4.);
                edge = made.emplace(key, makeEdge(font.pathForGlyph(letters[i]), look, turn)).first;
            }
            painter.drawImage(pixel + edge->second.corner, edge->second.image);
        }
    }
    painter.restore();
}

void text(
    QPainter& painter, const QRectF& rect, const QString& text, const Lettering& lettering, Qt::Alignment alignment)
{
    if (text.isEmpty())
        return;
    const QFont face = font(lettering);
    QTextLayout layout(text, face);
    layout.beginLayout();
    QTextLine line = layout.createLine();
    line.setLineWidth(1e6);
    layout.endLayout();

    const double width = line.naturalTextWidth();
    const double x = alignment & Qt::AlignLeft ? rect.x()
        : alignment & Qt::AlignRight           ? rect.right() - width
                                               : rect.center().x() - width / 2;
    const QFontMetricsF metrics(face);
    double baseline = rect.center().y() + (metrics.ascent() - metrics.descent()) / 2;
    const QTransform toPixels = painter.worldTransform();
    if (toPixels.type() <= QTransform::TxScale) // letters stand on whole rows of pixels: their outline must follow
        baseline = (std::round(baseline * toPixels.m22() + toPixels.dy()) - toPixels.dy()) / toPixels.m22();
    const QPointF corner(x, baseline - line.ascent());

    if (lettering.outline > 0)
        paintEdges(painter, layout, corner, lettering);
    painter.setPen(lettering.color);
    layout.draw(&painter, corner);
}

static double widest(const QStringList& lines, const QFontMetricsF& metrics)
{
    double width = 0;
    for (const auto& line : lines)
        width = std::max(width, metrics.horizontalAdvance(line));
    return width;
}

struct Wrapped {
    QStringList lines;
    bool whole = true; // no word is broken, nothing is cut
};

// Without the marks that tell where a text may be broken, and where not.
static QString shown(QString line)
{
    static const QRegularExpression hints("[\\x{ad}\\x{200b}\\x{2060}]");
    return line.remove(hints);
}

constexpr QChar joiner(0x2060); // no line ends here

// Japanese and Chinese have no spaces, and their lines may break between any two letters, also in the middle of a word.
// A Japanese phrase begins after a mark or を, and where kana are followed by another script (katakana: by several
// kanji). A Chinese one holds together small words with what they belong to, and two like letters. Korean has spaces,
// and its lines break only there, but not after a word of one letter that belongs to the next.
static QString inPhrases(QString text)
{
    constexpr auto option = QRegularExpression::UseUnicodePropertiesOption;
    static const QRegularExpression kana("[ぁ-ヺ]"), han("[一-龠]"),
        japanese("(?<=[\\wー])(?=[\\wー])(?<!を)(?<![ぁ-ゖ](?=[^ぁ-ゖー]))(?<![ァ-ヺー](?=[一-龠]{2}))"
                 "|(?<=[おごっ])(?=[一-龠])|(?<=[ぁ-ヺー])(?=[中用](?![一-龠]))",
            option),
        korean("(?<=\\S)(?=[가-힣])|(?<=[가-힣])(?=\\w)|(?<=\\b[한두세네몇첫이그못안] )", option),
        chinese("(?<=\\w)(?=[的了着著过過得们們吗嗎呢吧啊呀啦囉喔里裡])|(?<=[一两兩几幾每第这這那不没沒很太最])(?=\\w)"
                "|(?<=([一-龠]))(?=\\1)",
            option);
    return text.contains(kana) ? text.replace(japanese, joiner)
        : text.contains(han)   ? text.replace(chinese, joiner)
                               : text.replace(korean, joiner);
}

// Japanese and Chinese are read most easily where a line ends after a mark.
static QString inClauses(QString text)
{
    static const QRegularExpression either("[ぁ-ヺ一-龠]"),
        joint("(?<=[\\w」”])(?<![，。！？；：…⋯][」”])(?=[\\w「“])", QRegularExpression::UseUnicodePropertiesOption);
    return text.contains(either) ? text.replace(joint, joiner) : text;
}

static Wrapped wrap(QString text, const QFont& font, double width, int most)
{
    text.replace('\n', QChar::LineSeparator);
    QTextLayout layout(text, font);
    QTextOption option;
    option.setWrapMode(QTextOption::WrapAtWordBoundaryOrAnywhere);
    layout.setTextOption(option);
    layout.beginLayout();
    for (auto line = layout.createLine(); line.isValid(); line = layout.createLine())
        line.setLineWidth(width);
    layout.endLayout();

    const int count = most > 0 ? std::min(most, layout.lineCount()) : layout.lineCount();
    Wrapped result { .whole = count == layout.lineCount() };
    QTextBoundaryFinder gaps(QTextBoundaryFinder::Line, text);
    for (int i = 0; i < count; ++i) {
        const auto line = layout.lineAt(i);
        gaps.setPosition(line.textStart());
        result.whole &= gaps.isAtBoundary();
        result.lines << text.mid(line.textStart(), line.textLength()).trimmed();
        if (result.lines.last().endsWith(QChar::SoftHyphen))
            result.lines.last().back() = '-';
        result.lines.last() = shown(result.lines.last());
    }
    if (count < layout.lineCount()) {
        const QString rest = text.mid(layout.lineAt(count - 1).textStart()).replace(QChar::LineSeparator, ' ');
        result.lines.last() = QFontMetricsF(font).elidedText(rest, Qt::ElideRight, width);
    }
    return result;
}

// Lines of about the same length, so that no word, and in Japanese no syllable, stands alone in the last one.
static Wrapped evenly(Wrapped wrapped, QString text, const QFont& font, double width)
{
    if (wrapped.whole && text.contains('\n')) {
        wrapped.lines.clear();
        for (const auto& paragraph : text.split('\n'))
            wrapped.lines << evenly(wrap(paragraph, font, width + 1, 0), paragraph, font, width).lines;
    }
    const auto count = wrapped.lines.size();
    if (!wrapped.whole || count < 2 || count > 4 || text.contains('\n'))
        return wrapped;
    if (const QString clauses = inClauses(text); clauses != text)
        if (auto better = wrap(clauses, font, width, int(count)); better.whole) {
            wrapped = std::move(better);
            text = clauses;
        }
    for (double least = width / 2, step = width / 4; step > 8; step /= 2) {
        const double middle = least + step;
        if (auto narrower = wrap(text, font, middle, int(count)); narrower.whole)
            wrapped = std::move(narrower);
        else
            least = middle;
    }
    return wrapped;
}

Words set(const QString& text, const Lettering& lettering, const Room& room)
{
    constexpr double soon = .7; // letters shrink to this share before the text wraps
    const QStringList paragraphs = shown(text).split('\n');
    Lettering letters = lettering;
    QFontMetricsF metrics(font(letters));
    const double whole = widest(paragraphs, metrics), width = room.width > 0 ? room.width : 1e6;
    if (whole <= width && paragraphs.size() == 1)
        return { paragraphs, letters.size, whole, { whole, metrics.height() }, false, text };

    const bool mayWrap = room.lines != 1 && room.height > 0; // such a text isn't shrunk if far too wide: it wraps
    if (whole > width && room.shrinks && !(mayWrap && width < soon * whole))
        letters.size = std::max(std::min(room.least, letters.size), // in whole pixels
            std::floor(letters.size * std::max(soon, width / whole) + .01));
    const bool mayShrink = room.shrinks || room.height > 0;
    const auto fit = [&, largest = letters.size](const QString& text, double smallest) {
        for (letters.size = largest;; letters.size = std::max(smallest, letters.size - 1)) {
            metrics = QFontMetricsF(font(letters));
            int most = room.height > 0 ? std::max(1, int(room.height / metrics.height() + .1)) : room.lines;
            if (room.lines > 0)
                most = std::min(most, room.lines);
            auto wrapped = wrap(text, font(letters), width + 1, most);
            if (wrapped.whole || !mayShrink || letters.size <= smallest)
                return evenly(std::move(wrapped), text, font(letters), width);
        }
    };
    // Rather smaller letters than a broken word: much smaller ones for a name, a little for a sentence.
    const QString phrases = inPhrases(text);
    const bool isName = QTextBoundaryFinder(QTextBoundaryFinder::Line, phrases).toNextBoundary() == phrases.size();
    auto wrapped
        = fit(phrases, phrases == text || isName ? room.least : std::max(room.least, std::floor(letters.size * .85)));
    if (!wrapped.whole && phrases != text)
        wrapped = fit(text, room.least);
    return { wrapped.lines, letters.size, whole,
        { widest(wrapped.lines, metrics), metrics.height() * wrapped.lines.size() }, !wrapped.whole, text };
}

static QStringList cut;

QStringList takeCut()
{
    cut.removeDuplicates();
    return std::exchange(cut, {});
}

void words(QPainter& painter, const QRectF& rect, const Words& words, Lettering lettering, Qt::Alignment alignment)
{
    if (words.lines.isEmpty())
        return;
    if (words.isCut && cut.size() < 100)
        cut << words.text;
    const double shrunk = words.size / std::exchange(lettering.size, words.size);
    lettering.outline = std::max(lettering.outline * shrunk, std::min(lettering.outline, 3.));
    const double height = words.area.height() / words.lines.size();
    const double top = alignment & Qt::AlignTop ? rect.y()
        : alignment & Qt::AlignBottom           ? rect.bottom() - words.area.height()
                                                : rect.center().y() - words.area.height() / 2;
    for (int i = 0; i < words.lines.size(); ++i)
        text(painter, { rect.x(), top + i * height, rect.width(), height }, words.lines[i], lettering, alignment);
}

}
