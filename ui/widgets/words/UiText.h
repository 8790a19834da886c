// Running text. Given a width it wraps, given a height too it gets smaller where there is no more room, and ends in "…"
// before nobody can read it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiText : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(double, px, SetPx)       // letter size; 0: as its kind has it
    LOOK(QColor, color, SetColor) // none: as its kind has it
    LOOK(int, weight, SetWeight, QFont::Medium)
    LOOK(int, alignment, SetAlignment, Qt::AlignLeft | Qt::AlignTop)
    LOOK(int, lines, SetLines)        // at most; 0: as many as there is room for
    LOOK(bool, shrinks, SetShrinks)   // the letters shrink to 70 % before the text wraps
    LOOK(double, least, SetLeast, 26) // the smallest letters
    Q_PROPERTY(Kind kind MEMBER m_kind NOTIFY lookChanged)
public:
    enum Kind { Body, Second, Small }; // 38 in ink, 34 and 26 in the second ink
    Q_ENUM(Kind)
    explicit UiText(QQuickItem* parent = nullptr);
    bool IsCut() const { return m_words.isCut; }
    QRectF Written() const; // where its letters stand

protected:
    virtual paint::Lettering lettering() const;
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
    void componentComplete() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Measure();
    Kind m_kind = Body;
    paint::Words m_words;
};
