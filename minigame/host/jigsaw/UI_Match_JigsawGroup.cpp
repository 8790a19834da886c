#include "minigame/host/jigsaw/UI_Match_JigsawGroup.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_Match_JigsawGroup)

void UI_Match_JigsawGroup::Init(const Match::JigsawGroupInfo& info, bool isOpen, int won)
{
    m_info = info;
    painting->Show(info, won);
    m_collected = info.CompleteCount() - (won >= 0);
    obj_Lock->setVisible(!isOpen);
    obj_Lock->onClick = [this] {
        motion::refuse(obj_Lock);
        UiTip::Say(obj_Lock, Localization::Translate("Match/Easel/Later"));
    };
    for (auto* pieces : { jigsawItem.get(), firstItem.get() }) {
        pieces->onPress
            = [this](QPointF point) { m_pressed = painting->PieceAt(painting->mapFromItem(stage().canvas, point)); };
        pieces->onClick = [this] {
            if (m_info.JigsawItemLockDic.value(m_pressed))
                onPiece(m_pressed);
        };
    }
}

QRectF UI_Match_JigsawGroup::PlaceOf(int piece) const
{
    const auto* paper = painting->Paper(piece);
    return paper->mapRectToItem(stage().canvas, paper->boundingRect());
}

QRectF UI_Match_JigsawGroup::Place() const { return frame->mapRectToItem(stage().canvas, frame->boundingRect()); }

tw::PlayPtr UI_Match_JigsawGroup::UnlockItemActive(int piece, const std::function<void()>& onColours)
{
    auto* paper = painting->Paper(piece);
    paper->setZ(2);
    auto* light = new PuzzlePiece(paper);
    light->SetKind(PuzzlePiece::Flash);
    light->SetNumber(paper->number());
    light->setSize(paper->size());
    light->setOpacity(0);
    painting->Choose(piece);

    const auto story = tw::sequence();
    story->interval(.7).append(tw::fade(light, .9, .3, QEasingCurve::OutQuart)).call([=, this] {
        ++m_collected;
        onColours();
        AudioManager::PlayEffect(&AudioClipSO::cardTurn);
        Burst::scatter(painting, paper->position() + paper->boundingRect().center(), { "2b50", 14, 54, 60, 620 });
    });
    story->append(tw::scale(paper, 1.25, .12)).join(tw::fade(light, 0, .2));
    story->append(tw::move(paper, paper->position() + QPointF(170, -620), .55, QEasingCurve::InQuad));
    story->join(tw::turn(paper, 50, .55)).join(tw::fade(paper, 0, .55, QEasingCurve::InCubic));
    if (m_info.IsAllComplete()) // the player sees the finished picture for a moment
        story->call([this] { painting->Choose(-1); }).interval(1.2);
    return tw::play(story, this);
}
