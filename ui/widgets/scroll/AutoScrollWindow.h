// Turns the Flickable it stands in into a carousel without an end. Every item in the Flickable is a cell, so put no
// Repeater there. It can go on by itself.
//
//   Flickable { id: view; clip: true
//       AutoScrollWindow { id: offers; cellSize: Qt.size(view.width, 300); autoLoop: true }
//       UiCard { … } UiCard { … } UiCard { … } }
//   ToggleView { id: dots }
//
//   dots->RefreshToggles(offers, offers->CellCount());
#pragma once
#include "engine/wiring/Signal.h"
#include "ui/widgets/scroll/Pager.h"

class AutoScrollWindow : public Pager {
    Q_OBJECT
    Q_PROPERTY(QSizeF cellSize MEMBER m_cellSize NOTIFY resized)
    Q_PROPERTY(double spacing MEMBER m_spacing NOTIFY resized)
    Q_PROPERTY(bool vertical MEMBER m_vertical)
    Q_PROPERTY(bool drag MEMBER m_drag NOTIFY resized)
    Q_PROPERTY(bool autoLoop MEMBER m_autoLoop)
    Q_PROPERTY(double loopSpace MEMBER m_loopSpace)
    Q_PROPERTY(int loopDir MEMBER m_loopDir)
    Q_PROPERTY(int tweenStepCount MEMBER m_tweenStepCount)
    Q_PROPERTY(QEasingCurve easing MEMBER m_easing)
public:
    AutoScrollWindow();
    Signal<int> OnIndexChange; // the cell to which the carousel goes
    // Called when a cell has moved, with its steps from the middle: for cells that look different there.
    std::function<void(QQuickItem* cell, double steps)> onPlaced;

    int CurrentIndex() const;
    int CellCount() const { return Cells().size(); }
    void MoveToIndex(int ind); // after the last one comes the first
    void AddChild(QQuickItem* cell);
    void Clear();
    void resizeChildren(); // call it after a cell was taken out by hand

    void onCreated() override;
    void onTick(double dt) override;

signals:
    void resized();

protected:
    void Arrange() override { resizeChildren(); }
    void LetGo(double from, double to) override;
    double Step() const override { return CellLength() + m_spacing; }

private slots:
    void PlaceCells();

private:
    QList<QQuickItem*> Cells() const { return Content()->childItems(); }
    double CellLength() const { return m_vertical ? m_cellSize.height() : m_cellSize.width(); }
    void GoTo(int at);

    QSizeF m_cellSize;
    double m_spacing = 0;
    bool m_drag = true, m_autoLoop = false;
    double m_loopSpace = 1;    // seconds at each cell
    int m_loopDir = 1;         // -1: backwards
    int m_tweenStepCount = 10; // frames that a move takes
    int m_at = 0;              // steps from the first cell; below 0: backwards
    bool m_isLonger = false;   // the cells need more room than the view; if not, nothing scrolls
    double m_stood = 0;
    QEasingCurve m_easing = QEasingCurve::Linear;
};
