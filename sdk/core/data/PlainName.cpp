#include "sdk/core/data/PlainName.h"
#include <QTextBoundaryFinder>

namespace Quelto {

QString PlainName(const QString& name)
{
    // Must come first: it turns line breaks and tabs into spaces, which the removal below would
    // delete, joining the words.
    QString plain = name.simplified();
    plain.removeIf([](QChar letter) {
        const bool joins = letter.unicode() == 0x200c || letter.unicode() == 0x200d; // emoji and some scripts need them
        return letter.category() == QChar::Other_Control || (letter.category() == QChar::Other_Format && !joins);
    });
    // Trimmed again, since removed letters or the cut can leave a space at an edge.
    return ShortText(plain, longestName).trimmed();
}

QString ShortText(const QString& text, int most)
{
    if (text.size() <= most)
        return text;
    const QString begin = text.left(most + 2); // what follows tells whether the last letter ends there
    QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, begin);
    letters.setPosition(most);
    // Inside a letter, steps back to its start, so the result may be shorter than `most`.
    if (!letters.isAtBoundary())
        letters.toPreviousBoundary();
    return begin.left(letters.position());
}

}
