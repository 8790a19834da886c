// Somebody who waits at the team's door, and the leader's answer.
#pragma once
#include "engine/scene/Node.h"
#include "game/teams/client/LeaguePlayerData.h"
#include "game/teams/look/Portrait.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class itemLeagueRequest : public Node {
    Q_OBJECT
    REF(Portrait, face)
    REF(UiText, txtMemberName)
    REF(UiText, txtLevel)
    REF(UiButton, btnAccept)
    REF(UiButton, btnRefuse)
public:
    void SetData(const LeagueMemberData& applicant);
    void onCreated() override;

private:
    void Answer(UiButton* button, bool accept);
    QString _data; // who it is
};
