/*
 * Starts the link to the phone's side and passes named calls through it, and times the ad that may
 * greet a returning player. Tell and Ask both go through Call, which uses the pointer that
 * CreateBridge sets. Stamp, OnPause and OnResume share BACK_HOME_AD_TIME: the pause decides
 * whether an ad is allowed, and the resume shows it.
 */
#include "sdk/bridge/BraxoSdk_Android.h"
#include "engine/scene/Stage.h"
#include "native/NativeSide.h"
#include "sdk/bridge/BraxoSdk.h"
#include <QUrl>

namespace Quelto {
void BraxoSdk_Android::CreateBridge()
{
    // Set before onCreate goes out, because Call would otherwise warn about that very call.
    hasLooked = true;
    _class = TheNativeSide();
    try {
        Tell("onCreate", static_cast<QObject*>(&stage().window));
    } catch (const std::exception& fault) {
        qCritical("BraxoSdk Init Error:::\n\n%s", fault.what());
        // Later calls then return an invalid value, so Ask gives its fallback answer.
        _class = nullptr;
    }
}

// Arguments may be passwords or purchase tokens: they are never logged.
QVariant BraxoSdk_Android::Call(const char* method, const QVariantList& arguments)
{
    if (!hasLooked && TheNativeSide()) // nothing can be read yet, and what is saved now is lost
        qWarning("%s is called before there is a bridge to the phone", method);
    return _class ? _class->CallStatic(method, arguments) : QVariant();
}

void BraxoSdk_Android::Stamp() { BACK_HOME_AD_TIME = BraxoSdk::GetCurrentTimeInMills(); }

void BraxoSdk_Android::InitBackHomeAd(Text adPos, int minPauseMillisecond)
{
    BACK_HOME_ADPOS = adPos;
    homeAdMinPauseMillisecond = minPauseMillisecond;
}

void BraxoSdk_Android::enableBackHomeAd(bool enabled) { BACK_HOME_AD_ENABLE = enabled; }

void BraxoSdk_Android::BackHomeAdTimeDelta(int minAdTimeDelta) { homeAdMinDeltaMillisecond = minAdTimeDelta; }

bool BraxoSdk_Android::SyncSaves() { return _class && _class->SyncSaves(); }

void BraxoSdk_Android::OnPause()
{
    Tell("onPause");
    if (!BACK_HOME_AD_ENABLE)
        return;
    const double now = BraxoSdk::GetCurrentTimeInMills();
    // After an ordinary ad at 100000 the gap is 60000: a pause at 130000 allows no ad, one at
    // 170000 does.
    canShowBackHomeAd = now - BACK_HOME_AD_TIME > homeAdMinDeltaMillisecond;
    if (canShowBackHomeAd)
        BACK_HOME_AD_TIME = 0;
    pauseTime = now;
}

void BraxoSdk_Android::OnResume()
{
    Tell("onResume");
    // An allowed pause cleared the time to 0, so a positive value here means Stamp has run since.
    const bool coveredMeanwhile = BACK_HOME_AD_TIME > 0;
    if (!BACK_HOME_AD_ENABLE || !canShowBackHomeAd || coveredMeanwhile)
        return;
    // One pause gives at most one ad.
    canShowBackHomeAd = false;
    if (BraxoSdk::GetCurrentTimeInMills() - pauseTime > homeAdMinPauseMillisecond)
        ShowAd(BACK_HOME_ADPOS, FullAdType::back);
}

void BraxoSdk_Android::ShowAd(Text tag, FullAdType adType)
{
    Stamp();
    lastFullAdType = adType;
    BackHomeAdTimeDelta(adType == FullAdType::back ? 2000 : 60000);
    Tell("showFullAd", tag);
}

void BraxoSdk_Android::ShowBanner(Text tag, int pos, int animate)
{
    Tell("showBanner", tag, pos, animate);
    qInfo("showBanner");
}

// False also covers a failed call or no phone's side, so it doesn't prove that a subscription has
// ended.
bool BraxoSdk_Android::CheckSubscriptionActive(int billingId)
{
    qInfo(" CheckSubscriptionActive : %d", billingId);
    try {
        return Ask(false, "isSubscriptionActive", billingId);
    } catch (...) {
        return false;
    }
}

void BraxoSdk_Android::ChangeSkuWithPayload(int oldBillingID, int newBillingID, Text payloadData)
{
    SetPayVerifyUrl(PayUrlFunc ? PayUrlFunc() : QString());
    // Percent-encoding leaves only ASCII, so fromLatin1 loses nothing: "a b" goes out as "a%20b".
    Tell("changeSku", oldBillingID, newBillingID, QString::fromLatin1(QUrl::toPercentEncoding(payloadData)));
}
}
