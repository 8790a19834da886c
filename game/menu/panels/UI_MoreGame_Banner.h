// The banner of another game of ours. Its button leads to the store.
//
//   banner->SetPack(game.Android_ID, "exit");        an empty name hides the banner
#pragma once
#include "engine/drawing/MaskedPicture.h"
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class UI_MoreGame_Banner : public Node {
    Q_OBJECT
    REF(UiButton, btn)
    REF(MaskedPicture, banner)
    REF(UiTitle, text_name)
public:
    void onCreated() override;
    void SetPack(const QString& packID, const QString& trackLabel);

private:
    QString m_packID, m_trackLabel;
};
