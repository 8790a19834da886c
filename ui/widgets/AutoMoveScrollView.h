// Lets the Flickable it stands in show its pages by itself, there and back again. Each is as wide as the view; they are
// numbered from 1, and a swipe turns one.
//
//   Flickable {
//       AutoMoveScrollView { id: cards; countPage: 4; autoPlay: true; toggleList: dots }
//       Row { … } }
//   ToggleView { id: dots }
#pragma once
#include "ui/widgets/Pager.h"

class ToggleView;

class AutoMoveScrollView : public Pager {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/ToggleView.h")
    Q_PROPERTY(int countPage MEMBER m_countPage NOTIFY resized)
    Q_PROPERTY(int startPage MEMBER m_startPage) // it goes from here
    Q_PROPERTY(int endPage MEMBER m_endPage)     // to here; 0: to the last
    Q_PROPERTY(int currentPage MEMBER m_currentPage)
    Q_PROPERTY(bool autoPlay MEMBER m_autoPlay)
    Q_PROPERTY(double intervalTime MEMBER m_intervalTime)
    REF_OPT(ToggleView, toggleList)
public:
    AutoMoveScrollView();
    int currentPage() const { return m_currentPage; }
    void MoveTo(int page);

    void onTick(double dt) override;

signals:
    void resized();

protected:
    void Arrange() override;
    void LetGo(double dragged) override;

private:
    void Turn(bool back);

    int m_countPage = 1, m_startPage = 1, m_endPage = 0, m_currentPage = 1;
    bool m_autoPlay = false, m_isMoved = false; // it goes back
    double m_intervalTime = 3, m_currentTime = 0;
};
