// Somebody who wants to join the team, with the leader's buttons to let them in or not.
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
    QString _data; // the applicant's id
};
