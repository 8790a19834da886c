#include "minigame/host/jigsaw/JigsawPainting.h"
#include "minigame/package/levels/GlobalGameConfig.h"

REGISTER(JigsawPainting)

void JigsawPainting::Show(const Match::JigsawGroupInfo& picture, int covered)
{
    if (const auto* config = Match::GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(picture.BGid))
        BG->setSource(config->mIcon_);
    for (auto* piece : std::exchange(m_pieces, {}))
        delete piece;
    for (const auto& [number, isLocked] : picture.JigsawItemLockDic.asKeyValueRange())
        if (isLocked || number == covered) {
            auto* piece = m_pieces[number] = new PuzzlePiece(this);
            piece->SetNumber(number);
            piece->setSize(size() / 5);
            piece->setPosition({ number % 5 * piece->width(), number / 5 * piece->height() });
        }
}

void JigsawPainting::Choose(int) {}

PuzzlePiece* JigsawPainting::Paper(int piece) const { return m_pieces.value(piece); }
