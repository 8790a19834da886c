#include "game/seasons/festival/FestivalSlider.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/PointsBoard.h"

REGISTER(FestivalSlider)

void FestivalSlider::Show(MergeLevelType board, int points)
{
    const auto band = PointsBoard::Of(board)->GetPointProgress(board, points);
    icon->setSource(FairBoard::Of(board).picture);
    m_slider->SetText(band.Text());
    m_slider->SetValue(band.Share());
    t_lv->SetText(QString::number(band.number));
}
