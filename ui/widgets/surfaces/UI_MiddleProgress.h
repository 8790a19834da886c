// The level line of an event: a track beside the rows of a scrolling list, with a step for each row. It stands in the
// list's Flickable, so it scrolls along.
//
//   Flickable { …
//       UI_MiddleProgress { id: line; x: 459; f_cellTop: -106; f_cellBottom: 106; f_cellH: 212 } }
//
//   line->Init({ "1", "2", "3" });
//   line->SetData(level);
//   line->ShowAinm(before, level, {}, [this] { mask->setVisible(false); });
#pragma once
#include "engine/scene/Node.h"
#include <QQmlComponent>

class UI_MiddleProgress : public Node {
    Q_OBJECT
    REF(QQmlComponent, go_lvcell)   // a step, with "Lock" and "Unlock", which have a `text`, and perhaps "Eff/Eff1"
    REF(QQuickItem, trans_cellList) // holds the steps
    Q_PROPERTY(double f_cellTop MEMBER f_cellTop)
    Q_PROPERTY(double f_cellBottom MEMBER f_cellBottom)
    Q_PROPERTY(double f_cellH MEMBER f_cellH)
    Q_PROPERTY(double time MEMBER time)
    Q_PROPERTY(double waitTime MEMBER waitTime)
    Q_PROPERTY(double cellScaleValue MEMBER cellScaleValue)
    Q_PROPERTY(double valueOffset MEMBER valueOffset NOTIFY valueChanged)
    Q_PROPERTY(double valueZero MEMBER valueZero)
    Q_PROPERTY(double value READ value NOTIFY valueChanged)
public:
    double f_cellTop = 0, f_cellBottom = 0; // room above the first step and below the last
    double f_cellH = 0;                     // from one step to the next
    double time = 2, waitTime = 0;          // seconds that the fill runs, and waits before
    double cellScaleValue = 1.2;            // how large a step pops
    double valueOffset = 0;                 // the fill is longer by this
    double valueZero = 0;                   // the fill's length before the first step

    using Node::Node;
    void Init(const QStringList& cellList);                       // the steps' labels
    void SetUpDataAction(std::function<void(int)> refreshItemCB); // hears the number of each step that the fill reaches
    void SetData(int curindex);                                   // how many steps are reached
    void ShowAinm(int before, int after, std::function<void()> start = {}, std::function<void()> end = {});
    double GetProgressValue(int index) const;
    double value() const { return m_value; } // how much of the track is filled

signals:
    void valueChanged();

private:
    void Show(double value);

    std::function<void(int)> m_refreshItemCB;
    QList<QPointer<QQuickItem>> m_cells;
    double m_value = 0;
};
