#include "game/seasons/festival/FestivalSlider.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/PointsBoard.h"

REGISTER(FestivalSlider)

void FestivalSlider::Show(MergeLevelType board, int points)
{
    const auto band = PointsBoard::Of(board)->GetPointProgress(board, points);
    icon->setSource(FairBoard::Of(board).picture);
    m_slider->SetText(QString("%1 / %2").arg(std::min(band.have, band.width)).arg(band.width));
    m_slider->SetValue(band.Share());
    t_lv->SetText(QString::number(band.number));
}
