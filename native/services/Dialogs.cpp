#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include <QClipboard>
#include <QGuiApplication>
#include <QImage>
#include <QUrl>

namespace {
// The phone's own messages, its clipboard and its ways to share.
struct Dialogs {
    LocalNative& phone;

    explicit Dialogs(LocalNative& phone) : phone(phone)
    {
        for (auto* moment : { &phone.started, &phone.settings.changed })
            moment->listen(nullptr, [this] { NoteInviter(); });
    }

    void Say(const QString& text)
    {
        phone.Report("notice", text);
        if (phone.screen)
            phone.screen->Say(text);
    }
    void Alert(const QString& title, const QString& text)
    {
        phone.Report("notice", text);
        if (phone.screen)
            phone.screen->Ask({ title, "", "", text, "OK", "" }, [](const PhoneChoice&) {});
    }
    void ShowTerms() { Alert("Terms", "Play fair, and be kind to the baker."); }
    void ShowPrivacy() { Alert("Privacy", "All that you do here stays on this computer."); }
    bool HasConsent() { return true; }
    void ForgetConsent() {}

    void ShowWaiting() { SetWaiting(true); }
    void HideWaiting() { SetWaiting(false); }
    void SetWaiting(bool on)
    {
        if (phone.screen)
            phone.screen->ShowWaiting(on);
    }

    void Copy(const QString& text)
    {
        QGuiApplication::clipboard()->setText(text);
        if (phone.screen)
            phone.screen->Say("Copied");
    }
    void SharePicture(const QString& file)
    {
        const QImage picture(file);
        phone.Report("picture shared", !picture.isNull());
        if (picture.isNull())
            return Say("The picture can't be read");
        QGuiApplication::clipboard()->setImage(picture);
        Say("Your picture is copied: paste it wherever you like");
    }

    void InvitePlayers(const QString& tag) // the link names the inviter: see the setting "invitedBy"
    {
        const QString address = "https://vantorel.example/join/" + phone.CallStatic("getConfig", { 11 }).toString()
            + (tag.isEmpty() ? "" : '#' + QUrl::toPercentEncoding(tag));
        const PhoneDialog dialog { "Invite", "1f4e3", "Invite your friends?", address, "Copy it", "Cancel" };
        Decide(phone, "share", dialog, [=, this](Outcome outcome, const PhoneChoice&) {
            if (outcome == Outcome::Succeed)
                Copy(address);
        });
    }
    void NoteInviter()
    {
        if (const QString inviter = phone.settings["invitedBy"].toQString(); !inviter.isEmpty())
            phone.CallStatic("mmSetStringValue", { "_attribution_data", inviter.section('/', -1).section('#', 0, 0) });
    }

    void Share() { ShareLink("", "", "", ""); }
    void ShareTagged(const QString& tag) { ShareLink(tag, "", "", ""); }
    void ShareLink(const QString& id, const QString& address, const QString& quote, const QString&)
    {
        const PhoneDialog dialog { "Share", "1f4e3", "Tell your friends?", quote, "Copy it", "Cancel" };
        Decide(phone, "share", dialog, [=, this](Outcome outcome, const PhoneChoice&) {
            if (outcome == Outcome::Succeed) {
                Copy((quote + ' ' + address).trimmed());
                phone.SendCallback("onShareSuccess", id);
            }
            const bool cancelled = outcome == Outcome::Cancel;
            phone.SendCallback(outcome == Outcome::Succeed ? "snsShareSuccess"
                    : cancelled                            ? "snsShareCancel"
                                                           : "snsShareFailure",
                "");
        });
    }
};
}

static const NativeFamily<Dialogs> dialogsFamily {
    {
        { "toast", &Dialogs::Say },
        { "alert", &Dialogs::Alert },
        { "showUserAgreementDialog", &Dialogs::ShowTerms },
        { "showPrivacyDialog", &Dialogs::ShowPrivacy },
        { "hasGDPR", &Dialogs::HasConsent },
        { "resetGDPR", &Dialogs::ForgetConsent },
        { "showProgressBar", &Dialogs::ShowWaiting },
        { "hideProgressBar", &Dialogs::HideWaiting },
        { "copyText", &Dialogs::Copy },
        { "sharePhotos", &Dialogs::SharePicture },
        { "invitePlayers", &Dialogs::InvitePlayers },
        { "share", &Dialogs::Share },
        { "share", &Dialogs::ShareLink },
        { "shareOnFacebook", &Dialogs::ShareTagged },
    },
    {
        { "share", "ask", "How sharing ends: ask, succeed, fail or cancel." },
        { "invitedBy", "", "The link of an invitation by which this player has come." },
    },
};
