// Messages from the game's makers, one of each kind. The phone hands them over as it does those from afar.
#include "app/drive/Drive.h"
#include "app/drive/DriveCommand.h"
#include "native/LocalNative.h"
#include "sdk/core/time/TimerSystem.h"

namespace {
struct Sample {
    QString title, body, action;
};
}
static const std::map<QString, Sample> samples {
    { "free", // this offer lasts an hour ("lt"); "gift" ends when its panel closes
        { "The ferry brought a parcel", "No sender, but it smells of cinnamon. We think it's for you.",
            "app://pack?type=free&lt=3600&rewards=Desserts_1:1,gems:45" } },
    { "gift", { "A coin under the bench", "It has been there all week.", "app://pack?type=free&rewards=coins:100" } },
    { "gems",
        { "Attic sale", "Everything must go, says the attic.",
            "app://pack?type=gems&num=60&lt=7200&rewards=energy:150,Desserts_4:1" } },
    { "coins",
        { "The baker counted twice", "Now there is too much of everything.",
            "app://pack?type=coins&num=300&rewards=Desserts_3:2,energy:40" } },
    { "money",
        { "A crate from upriver", "Heavier than it looks, and it looks heavy.",
            "app://pack?type=iap&payid=80&lt=86400&rewards=gems:180,energy:100,Desserts_5:1" } },
    { "advert",
        { "The projector works again", "It would like to show you something.",
            "app://pack?type=ad&lt=3600&rewards=energy:60" } },
    { "words", { "Fog on Thursday", "The ferry will find you anyway. It always does.", "app://pack?type=ui" } },
    { "game", { "", "", "app://crosspromotion?package=com.vantorel.owlpost" } },
    { "event", { "", "", "app://event?type=festival&name=lanterns" } },
};

static const DriveCommand message("message",
    "KIND: the game's makers send one: free, gift, gems, coins, money, advert, words, game, event; or an address, "
    "like app://pack?type=free&rewards=gems:5",
    [](Drive& drive, const DriveText& kind) {
        const bool isOwn = kind.text.contains("://");
        if (!isOwn && !samples.contains(kind.text))
            throw DriveFault("there is no message '" + kind.text + "'");
        const Sample sample = isOwn ? Sample { "A message", "With a few words.", kind.text } : samples.at(kind.text);
        const Json json = Json::Object { { "id", Quelto::TimerSystem::GenerateUniqueID() }, { "title", sample.title },
            { "body", sample.body }, { "action", sample.action } };
        drive.native.SendCallback("onInAppMessageDisplayed", QString::fromStdString(json.write()));
    });
