// The town square on the home page: what stands of it moves a little and answers a tap, what is still to come is chalk
// on the stones with its number. It fills its parent like the town's other pictures.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/run/Tween.h"
#include "game/seasons/pass/look/MonthLook.h"

class DressUpPiece;

class UI_DressUp : public Node {
    Q_OBJECT
    Q_PROPERTY(double time MEMBER m_time NOTIFY moved) // seconds; whatever moves without end follows them
    Q_PROPERTY(MonthLook look MEMBER m_look NOTIFY lookChanged)
    Q_PROPERTY(int next MEMBER m_next NOTIFY nextChanged) // the first piece that isn't there; 0: all are
    REF(QQuickItem, baker)
    REF(QQuickItem, heap)  // the cloth in the baker's arms
    REF(QQuickItem, light) // behind a piece that has just been unveiled
    REF(Burst, paper)
public:
    using Node::Node;
    void RefreshUI();                                        // pieces as DressUpManager has them
    void Unveil(int piece, std::function<void()> done = {}); // the chalk wipes itself away, Andrew pulls off the cloth
    void SetFreeze(bool isfreeze);                           // true: something covers the square

    Q_INVOKABLE QRectF PlaceOf(const QString& picture) const; // in units of a square that is 1080 wide

    void onCreated() override;
    void onEnabled() override { RefreshUI(); } // pieces that came meanwhile stand there
    void onTick(double seconds) override;

signals:
    void moved();
    void lookChanged();
    void nextChanged();

private:
    void FindNext();
    DressUpPiece* Piece(int number) const; // null: there is no such one
    void PutBaker(const DressUpPiece* beside);
    void ShowPiece(DressUpPiece* piece);

    MonthLook m_look;
    int m_next = 0;
    double m_time = 0, m_sinceMove = 0;
    bool m_isFrozen = false, m_holdsBreath = false;
    tw::PlayPtr m_unveiling;
};
