/*
 * Builds a jigsaw picture from its coloured background and separate items for seams and papers.
 * Show() deletes the items of the former picture and makes new ones, so a pointer from Paper() is
 * good only until the next Show(). PlaceOf() is the one grid that placing, choosing and hit
 * testing share.
 */
#include "minigame/host/jigsaw/JigsawPainting.h"
#include "engine/run/Tween.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(JigsawPainting)

constexpr int inRow = Match::JigsawActiveManager::width;

void JigsawPainting::Show(const Match::JigsawGroupInfo& picture, int covered)
{
    if (const auto* config = Match::GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(picture.BGid))
        bg->setSource(config->mIcon_);
    qDeleteAll(std::exchange(m_pieces, {}));
    // The papers are among the items just deleted, so these pointers must go with them.
    m_papers.clear();
    const auto add = [this](int piece, PuzzlePiece::Kind kind) {
        auto* added = m_pieces.emplaceBack(new PuzzlePiece(this));
        added->SetKind(kind);
        Put(added, piece);
        return added;
    };
    for (const auto& [piece, isToWin] : picture.JigsawItemLockDic.asKeyValueRange()) {
        // `isToWin` means that the piece is still missing. A covered piece is won, so it gets a
        // seam and a paper above it, and the seam is there when the paper goes.
        if (!isToWin)
            add(piece, PuzzlePiece::Seam);
        if (isToWin || piece == covered)
            m_papers[piece] = add(piece, PuzzlePiece::Paper);
    }
    Choose(-1);
}

QRectF JigsawPainting::PlaceOf(int piece) const
{
    // The height is divided by the row's length, too, which fits because the grid has as many rows
    // as columns.
    const QSizeF one = size() / inRow;
    return { QPointF(piece % inRow * one.width(), piece / inRow * one.height()), one };
}

void JigsawPainting::Put(PuzzlePiece* one, int piece) const
{
    // Within a row the knobs alternate, so the fourth piece has the shape of the second. Columns do the same.
    const auto alike = [](int place) { return place == 3 ? 1 : place; };
    // Just the shape is shared, not the place: piece 18, in row 3 and column 3, takes the number 1
    // * 5 + 1 = 6 but lies where 18 belongs.
    one->SetNumber(alike(piece / inRow) * inRow + alike(piece % inRow));
    one->setSize(PlaceOf(piece).size());
    one->setPosition(PlaceOf(piece).topLeft());
}

void JigsawPainting::Choose(int piece)
{
    select->setVisible(piece >= 0);
    if (piece < 0)
        return;
    Put(select, piece);
    select->setScale(1.2);
    tw::play(tw::scale(select, 1, .25, QEasingCurve::OutBack), select);
}

PuzzlePiece* JigsawPainting::Paper(int piece) const { return m_papers.value(piece); }

int JigsawPainting::PieceAt(QPointF point) const
{
    // The first shape that holds the point wins, so where two outlines meet, the lower number is
    // found.
    for (int piece = 0; piece < Match::JigsawActiveManager::pieces; ++piece)
        if (jigsawShape(piece, PlaceOf(piece)).contains(point))
            return piece;
    return -1;
}
