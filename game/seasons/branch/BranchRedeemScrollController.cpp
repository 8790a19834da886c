/*
 * Lists the steps that have free gifts and draws the golden line beside them. SetData() copies the
 * steps, then lets the line glide to the length that LineOf() finds for the score. The length is
 * kept in m_line, measured from the top of the whole list, and each cell gets it less its own top.
 * A cell bound during the glide therefore shows the same line as its neighbours.
 */
#include "game/seasons/branch/BranchRedeemScrollController.h"
#include "engine/run/Loop.h"
#include "game/seasons/branch/BranchRedeemCell.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(BranchRedeemScrollController)

static constexpr double rowHeight = 170;

void BranchRedeemScrollController::onCreated()
{
    // The base class sets itself up before its hooks are filled in.
    RecyclingList::onCreated();
    count = [this] { return int(_data.size()); };
    sizeAt = [](int) { return rowHeight; };
    bind = [this](QQuickItem* cell, int row) {
        auto* step = static_cast<BranchRedeemCell*>(cell);
        step->SetData(curLevelType, _data[row]);
        step->ShowLine(m_line - row * rowHeight);
    };
}

void BranchRedeemScrollController::SetData(MergeLevelType board)
{
    const auto& fair = *PointsBoard::Of(board);
    curLevelType = board;
    _data.clear();
    for (const auto& step : fair.Track(board).steps)
        if (!step.rewards[RewardLadder::Free].isEmpty())
            _data << step;
    changed(0);
    // The glide starts from the present m_line, so on a repeated call the line goes on from where
    // it stands.
    motion::glide(
        this, this, m_line, LineOf(fair.ReturnCurScore(board)), .6, [this](double length) { ShowLine(length); });
}

// The line ends in the middle of a row whose points are just reached.
double BranchRedeemScrollController::LineOf(int points) const
{
    // With steps at 10 and 30, 20 points pass row 0, whose middle is 85, and lie halfway to the
    // middle of row 1 at 255: 85 + 170 * 10 / 20 = 170. Once the last step is reached, the line
    // fills the whole list.
    double from = 0, length = 0;
    for (int row = 0; row < _data.size(); ++row) {
        const double middle = (row + .5) * rowHeight;
        if (points < _data[row].key)
            return length + (middle - length) * (points - from) / (_data[row].key - from);
        from = _data[row].key;
        length = middle;
    }
    return rowHeight * double(_data.size());
}

void BranchRedeemScrollController::ShowLine(double length)
{
    m_line = length;
    for (auto* step : cells<BranchRedeemCell>())
        step->ShowLine(length - step->y());
}

double BranchRedeemScrollController::JumpToCurrentData()
{
    const auto& track = PointsBoard::Of(curLevelType)->Track(curLevelType);
    // The state is asked of the track itself, as _data holds copies. A locked step counts as left
    // too. If everything is taken, the list stays at the top and the answer is 0 seconds.
    const auto isLeft = [&](auto& step) { return track.Of(step.key, RewardLadder::Free) != RewardLadder::Taken; };
    const auto first = std::ranges::find_if(_data, isLeft);
    const int row = first == _data.end() ? 0 : int(first - _data.begin());
    if (row == 0)
        return 0;
    constexpr double seen = .25, glides = .25; // seen: the player first sees from where the list glides
    loop().after(seen, this, [=, this] {
        if (position() == 0) // if not, the player scrolls already
            jump(row, glides, QEasingCurve::OutSine);
    });
    return seen + glides;
}
