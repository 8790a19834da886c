// A control as the lessons name it: by its panel and its path in that panel, "UIPanel_Merge/bag". Where several have
// that name, the first that is to be seen.
#pragma once
#include <QQuickItem>

class TutorControl {
public:
    explicit TutorControl(const QString& way) : window(way.section('/', 0, 0)), m_way(way.section('/', 1)) {}
    const QString window;
    QQuickItem* Find() const; // null: it isn't to be seen

    static QRectF PlaceOf(const QQuickItem* item); // on the canvas

private:
    const QString m_way;
};
