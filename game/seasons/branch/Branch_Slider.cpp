/*
 * Shows points flying into a bar that slides in from the top and leaves once they have landed. The
 * score already holds the points when they set off, so m_flying keeps how many are still in the
 * air and RefreshUI() takes them off again. Fly() picks the bar, Receive() starts the icons, and
 * each icon calls Land() with its share. The last one to land sends the bar away.
 */
#include "game/seasons/branch/Branch_Slider.h"
#include "base/AssetSystem.h"
#include "engine/scene/Scene.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Branch_Slider)

static constexpr double slide = .3;

void Branch_Slider::Fly(const MergeRewardItem& points, QPointF from, double delay)
{
    auto& panels = UISystem::Instance();
    const auto board = FlyTargets::Instance().board;
    if (!PointsBoard::Of(board) || panels.TryGetUIOnlyOpen("UIPanel_BranchTask"))
        return;
    // A bar registered as the board's own takes the points, and no second one is made.
    if (auto* standing = qobject_cast<Branch_Slider*>(FlyTargets::Instance().branchPoints.get()))
        return standing->Receive(points, from, delay);
    auto* layer = panels.GetUIParent(UIShowLayer::Top);
    auto* bar = findItem<Branch_Slider>(layer, "Branch_Slider");
    if (!bar)
        bar = qobject_cast<Branch_Slider*>(AssetSystem::Instance().Instantiate("Branch_Slider", layer));
    bar->m_board = board;
    bar->Receive(points, from, delay);
}

void Branch_Slider::DoAniIN()
{
    // The slide out waits 1.1 seconds before it starts; points that come meanwhile must stop it,
    // or the bar would leave under them.
    if (m_slide)
        m_slide->kill();
    m_slide = motion::play(tw::y(this, 0, slide, QEasingCurve::OutBack), this);
}

void Branch_Slider::DoAniOut()
{
    constexpr double seen = 1.1;
    m_slide = motion::play(tw::y(this, -height(), slide, QEasingCurve::InQuad), this);
    m_slide->delay = seen;
}

void Branch_Slider::Receive(const MergeRewardItem& points, QPointF from, double delay)
{
    m_flying += points.num;
    RefreshUI(false);
    DoAniIN();
    // The bar may still be above its place: at y -80 the icon will end 80 lower than it is now.
    const QPointF to = FlyTargets::MiddleOf(icon) - QPointF(0, y()); // where the icon is once the bar has slid in
    const int icons = GameManager::FlyingIcons(points.num);
    const QString look = IsFestivalBranch(m_board) ? FairBoard::Of(m_board).picture : points.ShowRewardPrefabName();
    // Shares may be fractions: 10 points on 4 icons land as 2.5 each. The icons wait at least
    // until the bar is in, and the bar may be gone before they arrive.
    GameManager::Instance().PlayTweenRewardFly(
        look, icons, to, from,
        [self = QPointer(this), share = double(points.num) / icons] {
            if (self)
                self->Land(share);
        },
        std::max(delay, slide));
}

void Branch_Slider::Land(double points)
{
    m_flying -= points;
    RefreshUI();
    // Summed fractions may leave a tiny rest, so the rounded value decides.
    if (std::lround(m_flying) <= 0)
        DoAniOut();
}

void Branch_Slider::RefreshUI(bool isLanding)
{
    const auto& fair = *PointsBoard::Of(m_board);
    const int points = fair.ReturnCurScore(m_board) - int(std::lround(m_flying));
    auto band = fair.GetPointProgress(m_board, points);
    // With steps at 10 and 30, landing on 10 would show 0 / 20. The band for 9 is 9 / 10, and one
    // more makes it 10 / 10.
    if (isLanding && !band.have && points > 0) { // a step has just been reached: it is to be seen full
        band = fair.GetPointProgress(m_board, points - 1);
        ++band.have;
    }
    slider->SetText(band.Text());
    slider->SetValue(band.Share());
}
