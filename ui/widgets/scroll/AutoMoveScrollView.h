// Pages that also turn by themselves, there and back again. No screen uses them yet.
//
//   Flickable {
//       AutoMoveScrollView { id: cards; totalItemNum: 4; autoPlay: true; boxGroup: dots }
//       Row { … } }
//   ToggleView { id: dots }
#pragma once
#include "ui/widgets/scroll/SlideScrollView.h"

class AutoMoveScrollView : public SlideScrollView {
    Q_OBJECT
    Q_PROPERTY(int startPage MEMBER m_startPage) // the first page of the way there and back
    Q_PROPERTY(int endPage MEMBER m_endPage)     // the last page of that way; 0: the last of all
    Q_PROPERTY(bool autoPlay MEMBER m_autoPlay)
    Q_PROPERTY(double intervalTime MEMBER m_intervalTime)
public:
    AutoMoveScrollView();
    void MoveTo(int page); // to `page`, or the nearest that there is

    void onTick(double dt) override;

protected:
    void LetGo(double from, double to) override;

private:
    void Turn(bool back);

    int m_startPage = 1, m_endPage = 0;
    bool m_autoPlay = false, m_isMoved = false; // m_isMoved: the pages turn backwards
    double m_intervalTime = 3, m_currentTime = 0;
};
