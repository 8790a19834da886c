// Accounts, cloud data, dialogs and links: the operations that do more than hand their arguments on.
#include "engine/data/Json.h"
#include "native/Link.h"
#include "sdk/bridge/BraxoSdk_Android.h"

namespace Quelto {
QString BraxoSdk_Android::GetMePictureURL()
{
    const QString me = Me();
    if (me.size() < 6) // "{}" or nothing
        return "";
    const Json picture = Json::parse(me.toUtf8())["picture"];
    if (picture.isNull())
        return "";
    // A picture that is an object rather than a text comes back as its JSON, so callers must be
    // ready for both forms.
    return picture.isText() ? picture.toQString() : QString::fromStdString(picture.write());
}

void BraxoSdk_Android::SetFirestore(Text collectionName, Text jsonData)
{
    if (!jsonData.isEmpty())
        Tell("setFirestore", collectionName, jsonData);
}

// The name becomes part of a path, and must not lead to another team's chat or to all of them.
static bool isOneFolder(const QString& name)
{
    const auto isControl = [](QChar letter) { return letter.category() == QChar::Other_Control; };
    // An empty name would leave just "chats/", the parent of every team's chat. "a.b" passes,
    // while "a/b" and "a..b" are refused.
    return !name.isEmpty() && name != "." && !name.contains('/') && !name.contains("..")
        && std::none_of(name.begin(), name.end(), isControl);
}

// Every chat operation but the deletion of a single message builds its path here, after the check
// of the id. A missing json means the method takes two arguments; an empty json is still sent as a
// third.
void BraxoSdk_Android::TellChat(const char* method, Text url, Text leagueID, std::optional<QString> json)
{
    if (!isOneFolder(leagueID)) {
        qWarning("%s: no team has such an id", method);
        return;
    }
    const QString path = "chats/" + leagueID;
    if (json)
        Tell(method, url, path, *json);
    else
        Tell(method, url, path);
}

void BraxoSdk_Android::ClubSendChat(Text leagueID, Text json)
{
    ClubSendChat(leagueID, json, BraxoSdkSettings::chatDatabase);
}
void BraxoSdk_Android::ClubSendChat(Text leagueID, Text json, Text url) { TellChat("sendChat", url, leagueID, json); }
void BraxoSdk_Android::ClubListenChat(Text leagueID) { ClubListenChat(leagueID, BraxoSdkSettings::chatDatabase); }
void BraxoSdk_Android::ClubListenChat(Text leagueID, Text url) { TellChat("listen", url, leagueID); }
void BraxoSdk_Android::ClubUnlistenChat(Text leagueID, Text url)
{
    TellChat("unlistenFirebaseDatabase", url, leagueID);
}
void BraxoSdk_Android::ClubDeleteChat(Text leagueID, Text url) // "ID/MESSAGE" deletes one message
{
    constexpr auto method = "deleteFirebaseDatabasePath";
    // "team/m1" splits into "team" and "m1", and both must pass. "team" alone has an empty second
    // part and goes to TellChat, which deletes the whole chat. "team/" and "team/a/b" go there too
    // but are refused for their slash, so a lost message id can't wipe a chat.
    if (isOneFolder(leagueID.section('/', 0, 0)) && isOneFolder(leagueID.section('/', 1)))
        Tell(method, url, "chats/" + leagueID);
    else
        TellChat(method, url, leagueID);
}

void BraxoSdk_Android::ShowProgressBar()
{
    if (!_class)
        return;
    // Set only when there is a phone's side, and read by HideProgressBar to know that a bar was
    // asked for.
    showBarDisplay = true;
    Tell("showProgressBar");
}

void BraxoSdk_Android::HideProgressBar()
{
    // The exchange clears the flag as it reads it, so a second hide in a row sends nothing, and
    // one hide answers any number of shows.
    if (_class && std::exchange(showBarDisplay, false))
        Tell("hideProgressBar");
}

void BraxoSdk_Android::DisplayUrl(Text title, Text url)
{
    // A link that MayOpen turns down is dropped, and the caller gets no sign of it.
    if (MayOpen(url))
        Tell("displayUrl", title, url);
}

void BraxoSdk_Android::OpenPromoteUrl(Text pkgNameOrAppstoreId, Text Url)
{
    try {
        if (Url.isEmpty() || MayOpen(Url)) // without a link, the name is enough to find the app
            Tell("openPromoteUrl", pkgNameOrAppstoreId, Url);
    } catch (...) {
    }
}

void BraxoSdk_Android::OpenUrl(Text Url)
{
    // Unlike in DisplayUrl, a failure in the check or the call ends here and doesn't reach the
    // caller.
    try {
        if (MayOpen(Url))
            Tell("openUrl", Url);
    } catch (...) {
    }
}

void BraxoSdk_Android::ShowFeedbackForm() { DisplayUrl("Contact Us", BraxoSdkSettings::feedbackForm); }
// The arguments are dropped: both overloads just open the form.
void BraxoSdk_Android::AppFeedback(Text, Text) { ShowFeedbackForm(); }
void BraxoSdk_Android::AppFeedback(Text, Text, Text, Text) { ShowFeedbackForm(); }
void BraxoSdk_Android::HelpEngagement(Text, Text)
{
    try {
        ShowFeedbackForm();
    } catch (...) {
    }
}

QString BraxoSdk_Android::GetLocation()
{
    try {
        const auto place = Ask<QString>("", "getLocation");
        // Ask lets a null text through as an answer; isEmpty is true for it too, so the caller
        // gets an empty text that isn't null.
        return place.isEmpty() ? "" : place;
    } catch (...) {
        return "";
    }
}
}
