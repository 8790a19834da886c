// A lesson's step: the player drags an item of the board onto an equal one, maybe in a web, or into the storage.
#pragma once
#include "game/mainline/tutorial/TutorBoard.h"
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorMergeDrag : public UI_TutorAtomBaseData {
public:
    explicit UI_TutorMergeDrag(const Json& settings);
    QString WindowName() const override { return TutorBoard::window; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;

private:
    struct Way {
        BoardCell from, to; // `to` without a cell: into the storage
    };
    std::optional<Way> Find() const;

    const QString m_name;
    const enum { Twin, Web, Bag, Any } m_goal;
};
