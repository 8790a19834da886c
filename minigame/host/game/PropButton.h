// A helper of the tile game: "Aside", "Undo" or "Shuffle". The player has some of each; after the last, it costs gems.
#pragma once
#include "engine/drawing/Picture.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiText.h"

class PropButton : public UiButton {
    Q_OBJECT
    REF(Picture, picture)
    REF(UiText, t_name)
    REF(UiDot, count)
    REF(QQuickItem, price)
    REF(UiText, t_price)
    Q_PROPERTY(Prop prop MEMBER prop)
public:
    enum Prop { Recycle, Rollback, Shuffle };
    Q_ENUM(Prop)
    Prop prop = Recycle;

    void onCreated() override;
    void Refresh(const Match::Manager_MatchGame& game);
    void Use(Match::Manager_MatchGame& game); // takes a helper, or its price, only if it has changed something

private:
    bool m_isSold = false;
};
