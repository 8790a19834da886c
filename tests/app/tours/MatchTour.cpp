#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomAtThePicnic)
{
    does("picnic ice 1");
    look("Match_InGame", 6);
    for (const char* helper : { "aside", "undo" }) { // each says why it can't help
        does(QString("touch Match_InGame/") + helper);
        look(QString("Match_InGame-") + helper, .5);
    }
}

TEST_P(Languages, HaveRoomOnTheEasel)
{
    show("UIPanel_Match_Jigsaw");
}
