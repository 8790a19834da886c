// A list that shows thousands of rows with a handful of cells. At each change it asks every row for its size, so that
// positions are exact however different the rows are: what takes long to measure, like a chat's message, keeps its
// height. The template gives it a Flickable and a cell:
//
//   RecyclingList { view: flick; cell: Component { ChatRow {} }  Flickable { id: flick; anchors.fill: parent } }
//
// A cell that scrolls away is hidden and later filled with another row.
// seek() glides to the first row of a kind, if none of them is wholly in view, and tells whether it does. `covered` is
// how much of the view's end is hidden behind something else.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"
#include <QQmlComponent>
#include <map>
#include <vector>

class RecyclingList : public Node {
    Q_OBJECT
    REF(QQuickItem, view)
    REF(QQmlComponent, cell)
    Q_PROPERTY(bool sideways MEMBER m_sideways)
    Q_PROPERTY(double head MEMBER m_head) // room before the first row, for what scrolls with them
public:
    std::function<int()> count;
    std::function<double(int row)> sizeAt; // a row's height; in a list that goes sideways, its width
    std::function<void(QQuickItem* cell, int row)> bind;

    void reload(double factor = 0); // all anew; 0: at the start, 1: at the end
    void refresh();                 // fills the cells in view again
    void changed(int row);          // rows came, went or grew at `row`. A reader keeps their place, or stays at the end
    void jump(int row, double seconds = 0, QEasingCurve ease = QEasingCurve::OutQuad);
    bool seek(const std::function<bool(int row)>& isOne, double seconds, double covered = 0);

    double position() const;
    double length() const { return m_starts.back(); }
    int rowAt(double position) const;
    QQuickItem* cellOf(int row) const;               // null: not in view
    template <class Cell> QList<Cell*> cells() const // in view, from the first row on
    {
        QList<Cell*> all;
        for (const auto& [row, cell] : m_cells)
            if (auto* known = qobject_cast<Cell*>(alive(cell)))
                all << known;
        return all;
    }

    void onCreated() override;

private slots:
    void lay();
    void catchJump();

private:
    void stopJump();
    double span() const;
    double end() const; // the last position
    double placeOf(int row) const;
    void fill(QQuickItem* cell, int row);
    void measure();
    void moveTo(double position);
    void park(QQuickItem* cell);
    void shiftCells(int row, int by);
    QQuickItem* takeCell();
    QQuickItem* content() const;
    QQuickItem* alive(const QPointer<QQuickItem>& cell) const;

    bool m_sideways = false;
    double m_head = 0;
    bool m_laying = false; // cells are placed and filled; what changes the rows meanwhile waits for the next frame
    std::vector<double> m_starts { 0 }; // where each row begins, and where the last one ends
    std::map<int, QPointer<QQuickItem>> m_cells;
    std::vector<QPointer<QQuickItem>> m_parked;
    tw::PlayPtr m_jump;
    double m_jumped = 0; // the position that a jump has reached
};
