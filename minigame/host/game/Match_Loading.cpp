#include "minigame/host/game/Match_Loading.h"
#include "engine/run/Random.h"
#include "engine/scene/Stage.h"
#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include "minigame/package/view/MatchNormalItem.h"

REGISTER(Match_Loading)

using Match::MatchNormalItem;

constexpr QSizeF loadingTile = MatchNormalItem::whole * 1.3;
constexpr double loadingStep = 236, rowHeight = 270, untilSameTile = 2 * loadingStep; // each row has two faces in turns

static UiLook rowLook(const QString& even, const QString& odd)
{
    const auto paint = [=](QPainter& painter, const QRectF& row) {
        for (int i = 0; i * loadingStep < row.width(); ++i) {
            painter.save();
            painter.translate(i * loadingStep, 0);
            MatchNormalItem::LookOf(i % 2 ? odd : even).paint(painter, { {}, loadingTile });
            painter.restore();
        }
    };
    return { QString("row of tiles|%1|%2").arg(even, odd), paint, MatchNormalItem::LookOf(even).spill };
}

void Match_Loading::onCreated()
{
    const QSizeF screen = stage().canvas->size();
    setSize(screen);
    ground->setSize(screen);

    QStringList faces = Match::MatchItemsSpriteConfig::GetConfig().Common();
    const auto draw = [&faces] { return faces.takeAt(chance().below(int(faces.size()))); };
    const QString even = draw(), odd = draw();
    for (double y = (rowHeight - loadingTile.height()) / 2; y < screen.height(); y += rowHeight) {
        auto* row = new UiPart(this);
        row->setSize({ screen.width() + untilSameTile, loadingTile.height() });
        row->setY(y);
        row->Show(rowLook(even, odd));
        m_rows << row;
    }
    onTick(0);
}

void Match_Loading::onTick(double seconds)
{
    constexpr double speed = 260;
    m_time += seconds;
    const double way = std::fmod(m_time * speed, untilSameTile);
    for (int i = 0; i < m_rows.size(); ++i) // the first row slides to the right, the next one to the left
        m_rows[i]->setX(i % 2 ? -way : way - untilSameTile);
}
