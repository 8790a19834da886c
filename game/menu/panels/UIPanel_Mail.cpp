/*
 * Shows the list of letters and the open one, and hands out what they hold. News from the post
 * goes through RefreshItem, which fetches the list, to RefreshView, which picks the first letter
 * if the open one is gone. SelectMail changes the letter in an animation, and RefreshSelectMail
 * fills it on the way. A claim runs from Claim through ClaimMail to TakeAway, and as long as
 * m_claimed has an entry, RefreshItem leaves the list alone, so that the envelope is still there
 * to slide away.
 */
#include "game/menu/panels/UIPanel_Mail.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/items/RewardText.h"
#include "game/menu/panels/Item_Mail.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UIPanel_Mail)

using Localization::Translate;
using Quelto::EventManager;
using Quelto::Mail::MailSystem;

static MailSystem& post() { return MailSystem::Instance(); }
// Letters are compared by this key throughout the panel, since the list is fetched anew and holds
// other objects each time.
static QString keyOf(const Quelto::Mail::MailData& mail) { return mail.type + mail.ID(); }

QString UIPanel_Mail::GetLocalizeText(const QString& text)
{
    // Text in braces is read as JSON. The entry for the current language wins, then "key", which
    // is translated, then "en": { "en": "Hello", "de": "Hallo" } gives Hallo for the code de, and
    // Hello for fr.
    if (!text.startsWith('{') || !text.endsWith('}'))
        return Translate(text);
    const Json texts = Json::parse(text.toUtf8());
    if (const auto* own = texts.find(Localization::CurrentCode().toStdString()))
        return own->toQString();
    if (const auto* key = texts.find("key"))
        return Translate(key->toQString());
    return texts["en"].toQString();
}

void UIPanel_Mail::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Title->SetText(Translate("Obj/Chain/Mailbox"));
    btn_claim->onClick = [this] { Claim(); };
    layoutTrans->count = [this] { return int(mailList.size()); };
    // 260: the last envelope can be scrolled up until all of it is in sight.
    layoutTrans->sizeAt = [this](int row) { return row + 1 < mailList.size() ? 194 : 260; };
    layoutTrans->bind = [this](QQuickItem* cell, int row) {
        const auto& mail = mailList[row];
        auto* envelope = static_cast<Item_Mail*>(cell);
        envelope->Refresh(mail, IsOpen(mail), mail.is_read || m_read.contains(keyOf(mail)));
        // The letter is captured by value: mailList may be replaced before the tap, and a
        // reference into it would dangle.
        envelope->onClick = [this, mail] { SelectMail(mail); };
    };
    EventManager::RegisterEvent(MailSystem::newMailEvent, this, &UIPanel_Mail::RefreshItem);
}

Steps UIPanel_Mail::OnShowUI()
{
    // Makes the answer for both outcomes; they differ only in the text for an empty box. The post
    // may answer after the panel is gone, hence the QPointer. m_noMail keeps the bare pointer, so
    // noMail must be a string literal.
    const auto answered = [panel = QPointer(this)](const char* noMail) {
        return [=] {
            if (!panel)
                return;
            panel->m_isLooking = false;
            panel->m_noMail = noMail;
            panel->RefreshItem();
        };
    };
    post().RefreshMail(answered("Obj/MailBox/NoMail/Text1"), answered("Mailbox/NoSignal"));
    RefreshItem(); // shows the letters that are known already
    tw::kill(letter, true);
    co_await UIPanelBase::OnShowUI();
}

Steps UIPanel_Mail::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    // The panel leaves the event before it raises it, so this last call reaches other listeners
    // but doesn't refresh the panel that has just been hidden.
    EventManager::UnregisterEvent(MailSystem::newMailEvent, this, &UIPanel_Mail::RefreshItem);
    EventManager::ExecuteEvent(MailSystem::newMailEvent);
}

// ---- The envelopes

bool UIPanel_Mail::IsOpen(const MailData& mail) const { return select_data && keyOf(*select_data) == keyOf(mail); }

int UIPanel_Mail::RowOf(const MailData& mail) const
{
    const auto isIt = [&](const MailData& other) { return keyOf(other) == keyOf(mail); };
    const auto found = std::find_if(mailList.begin(), mailList.end(), isIt);
    return found == mailList.end() ? -1 : int(found - mailList.begin());
}

void UIPanel_Mail::RefreshItem()
{
    if (!m_claimed.isEmpty()) // TakeAway refreshes the list, or ClaimMail if the claim fails
        return;
    mailList = post().GetShowEmails();
    RefreshView();
}

void UIPanel_Mail::RefreshView()
{
    const bool hasMail = !mailList.isEmpty(), turns = !hasMail && m_isLooking;
    box->SetShut(!hasMail);
    hasMailRoot->setVisible(hasMail);
    noMailRoot->setVisible(!hasMail);
    t_NoMail->SetText(Translate(m_noMail));
    if (turns && !m_turning)
        m_turning = motion::turn(horn);
    else if (!turns && m_turning) {
        std::exchange(m_turning, {})->kill();
        horn->setRotation(0);
    }
    layoutTrans->changed(0);
    if (!hasMail)
        select_data.reset();
    else if (!select_data || RowOf(*select_data) < 0) {
        // Reached when nothing is open yet, or when the open letter is no longer in the new list.
        // A letter that is still there stays open.
        SelectMail(mailList.first());
        layoutTrans->jump(0, .3);
    }
}

// ---- The letter

void UIPanel_Mail::SelectMail(const MailData& mail)
{
    if (IsOpen(mail))
        return;
    const double inside = -letter->height();
    QEasingCurve falls(QEasingCurve::OutBack);
    falls.setOvershoot(.5);
    // An open letter is first drawn up by its own height in .2 seconds; without one, it is put
    // there at once. Only then does RefreshSelectMail change the contents, out of sight, and the
    // letter falls back to 0 in .3 seconds, a little too far at first.
    const auto story = tw::sequence();
    if (select_data)
        story->append(tw::y(letter, inside, .2, QEasingCurve::InQuad));
    else
        letter->setY(inside);
    story->call([this] { RefreshSelectMail(); }).append(tw::y(letter, 0, .3, falls)).call([this] {
        letter->setEnabled(true);
    });
    letter->setEnabled(false); // the button will soon belong to another letter
    // Ends the animation of a letter chosen just before, so that two stories don't move the same
    // item.
    tw::kill(letter);
    motion::play(story, letter);

    select_data = mail;
    // Noted before the list is refreshed, so that the envelope already looks read, whatever the
    // post says by then.
    m_read << keyOf(mail);
    layoutTrans->refresh();
    post().SetMailRead(mail);
}

void UIPanel_Mail::RefreshSelectMail()
{
    if (!select_data)
        return;
    const auto& mail = *select_data;
    stamp->ShowFor(mail.id);
    t_mailTitle->SetText(Item_Mail::TitleOf(mail));
    Item_Mail::ShowEnd(endTime, mail);

    const QString content = GetLocalizeText(mail.content);
    t_mailContent->SetText(content.isEmpty() ? Translate("Obj/MailBox/SendMessage/Text1") : content);
    constexpr double line = 683; // a shorter text stands in the middle
    t_mailContent->SetAlignment(t_mailContent->implicitWidth() < line ? Qt::AlignHCenter : Qt::AlignLeft);
    scroll_Content->setProperty("contentY", 0);

    // A link takes precedence over a gift, here as in Claim: such a letter shows no prizes, and
    // its button opens the link. With neither a link nor prizes there is no button.
    const bool isLink = !mail.link.isEmpty();
    const Rewards rewards = isLink ? Rewards() : RewardText::FromPacks(mail.gift);
    prizes->Show(rewards, { .hasInfo = true, .hasPlate = true });
    scroll_rewardItem->setVisible(!rewards.isEmpty());
    scroll_rewardItem->setProperty("contentX", 0);
    btn_claim->setVisible(isLink || !rewards.isEmpty());
    btn_claim->SetText(Translate(isLink ? "Obj/Banner/Btn/Text" : "Obj/Chain/PointsRewardButton1"));
    btn_claim->SetRamp(isLink ? palette().blue : palette().green);
    // The button serves all letters, so a claim still under way has to be shown again when the
    // player comes back to its letter.
    btn_claim->SetWaiting(m_claimed.contains(keyOf(mail)));
}

// ---- Taking what is in a letter

void UIPanel_Mail::Claim()
{
    if (!select_data)
        return;
    if (select_data->link.isEmpty())
        ClaimMail(*select_data);
    else
        Quelto::BraxoSdk::Instance().OpenUrl(select_data->link);
}

void UIPanel_Mail::ClaimMail(const MailData& mail)
{
    // Entered before the post is asked: from here on RefreshItem keeps the list as it is until the
    // claim is settled.
    m_claimed << keyOf(mail);
    btn_claim->SetWaiting(true);
    const auto received = [panel = QPointer(this), mail] {
        if (panel)
            loop().startSteps(panel, [=] { return panel->TakeAway(mail); });
    };
    const auto failed = [panel = QPointer(this), mail] {
        if (!panel)
            return;
        // The entry must go first, or RefreshItem would return at once. The refresh may drop this
        // letter and open another, which is why IsOpen is asked before the button is touched.
        panel->m_claimed.remove(keyOf(mail));
        panel->RefreshItem(); // the gift may have been taken on another phone
        if (!panel->IsOpen(mail))
            return;
        panel->btn_claim->SetWaiting(false);
        UiTip::Say(panel->btn_claim, Translate("Mailbox/Failed"));
    };
    post().SetMailReceived(mail, received, failed);
}

// Moves an envelope by a shift on top of the place the list gave it, so the list's own layout
// stays as it is. The share runs from 0 to 1: from { 0, 194 } to { 0, 0 }, a half gives { 0, 97 }.
static tw::PlayPtr shove(QQuickItem* envelope, QPointF from, QPointF to, const QEasingCurve& ease)
{
    const auto step = [nudge = Nudge::Of(envelope), from, to](double share) {
        nudge->shift = from + (to - from) * share;
        nudge->update();
    };
    return motion::play(tw::value(.25, step, ease), envelope);
}

// The letter goes: the player already has what was in it.
Steps UIPanel_Mail::TakeAway(MailData mail)
{
    // The letter is a parameter by value because these steps pause several times, and a reference
    // might not outlive the caller's letter.
    if (IsOpen(mail))
        btn_claim->setVisible(false);
    const auto& panels = UISystem::Instance();
    // The popup with the prizes comes first.
    co_await WaitUntil { [&] { return !panels.HasInShowingUI() && panels.IsFirstUI("UIPanel_Mail"); } };
    // Looked up after the wait, as close to its use as possible. With -1, or without a cell for
    // the row, nothing slides out.
    const int row = RowOf(mail);
    if (auto* envelope = row < 0 ? nullptr : layoutTrans->cellOf(row)) {
        layoutTrans->setEnabled(false); // a tap could hit an envelope that slides under the finger
        shove(envelope, {}, { 1080, 0 }, QEasingCurve::InQuad);
        // As long as the shove takes, so the envelope is out of sight before its cell is put to
        // other use.
        co_await WaitSeconds { .25, true };
        Nudge::Of(envelope)->shift = {}; // the list uses this cell for another letter from now on
        Nudge::Of(envelope)->update();
    }
    m_claimed.remove(keyOf(mail));
    RefreshItem();
    // The letters below have moved up one row in the list. Each starts 194 lower, the height of a
    // row in sizeAt, and so seems to slide from its old place into the gap. The loop ends at the
    // first row without a cell.
    for (int below = row; auto* envelope = row < 0 ? nullptr : layoutTrans->cellOf(below); ++below)
        shove(envelope, { 0, 194 }, {}, QEasingCurve::OutCubic)->begin();
    co_await WaitSeconds { .25, true };
    layoutTrans->setEnabled(true);
}
