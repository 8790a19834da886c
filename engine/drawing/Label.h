// Text on the screen. It shows exactly what it is given, whatever a player wrote; markup (colour, bold, pictures) is
// read only where `styled` says so, and then everything that the game hasn't written itself goes through escaped().
//
// Without a width a label is as wide as its text; with one the text wraps. To measure a text, set width and text on a
// hidden label and read implicitHeight at once.
#pragma once
#include <QColor>
#include <QFont>
#include <QQuickItem>
#include <memory>

namespace tw {
class Play;
}

class Label : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY changed)
    Q_PROPERTY(bool styled MEMBER m_styled NOTIFY changed)
    Q_PROPERTY(double px MEMBER m_px NOTIFY changed)
    Q_PROPERTY(int weight MEMBER m_weight NOTIFY changed)
    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY changed)
    Q_PROPERTY(Qt::Alignment align MEMBER m_align NOTIFY changed)
    Q_PROPERTY(int lines MEMBER m_lines NOTIFY changed) // at most; the rest is cut with "…". 0: as many as it takes
    Q_PROPERTY(bool shrinks MEMBER m_shrinks NOTIFY changed) // to 70 % of its size, before it wraps
public:
    explicit Label(QQuickItem* parent = nullptr);
    QString text() const { return m_text; }
    void setText(const QString& text); // ends the typing
    QColor color() const { return m_color; }
    void setColor(QColor color);

    // Shows the text letter by letter, each at its final place.
    void type(double lettersPerSecond = 30);
    void showAll();
    bool isTyping() const { return m_shown >= 0; }

signals:
    void changed();
    void typed(); // all letters are there, also after showAll()

protected:
    void componentComplete() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void refresh();
    void arrange();
    void stopTyping();
    QQuickItem* const m_face; // the text item of the template engine
    std::shared_ptr<tw::Play> m_typing;
    QString m_text;
    QStringList m_parts; // tags and letters, while it types
    QColor m_color = Qt::black;
    Qt::Alignment m_align = Qt::AlignLeft | Qt::AlignTop;
    double m_px = 38;
    int m_weight = QFont::Medium, m_lines = 0, m_shown = -1; // letters shown while it types
    bool m_styled = false, m_shrinks = false;
};

QString escaped(const QString& text); // for a place inside a styled text
