// Lets the Flickable it stands in show its pages by itself, there and back again. Pages are numbered from 1; a swipe
// turns one.
//
//   Flickable { contentWidth: pages.width
//       AutoMoveScrollView { id: cards; countPage: 4; endPage: 4; autoPlay: true; intervalTime: 3; toggleList: dots }
//       Row { id: pages; … } }
//   ToggleView { id: dots }
#pragma once
#include "ui/widgets/Pager.h"

class ToggleView;

class AutoMoveScrollView : public Pager {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/ToggleView.h")
    Q_PROPERTY(int countPage MEMBER m_countPage NOTIFY resized)
    Q_PROPERTY(int startPage MEMBER m_startPage) // it goes from here
    Q_PROPERTY(int endPage MEMBER m_endPage)     // to here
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
    double Range() const; // from the first page to the last
    double PlaceOf(int page) const;
    void Turn(bool back);

    int m_countPage = 1, m_startPage = 1, m_endPage = 1, m_currentPage = 1;
    bool m_autoPlay = false, m_isMoved = false; // it goes back
    double m_intervalTime = 3, m_currentTime = 0;
};
