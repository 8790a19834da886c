// What a phone can do and a desktop can't, or what no part of the game asks for: the call is noted, and the answer is
// no.
#include "native/NativeRows.h"

static const NativeRows restRows {
    // Adverts in other places than the game uses
    "void showNative(String tag, int yPercent)",
    "boolean showNativeBanner(String tag, int xPixel, int yPixel, String configJson)",
    "boolean showNativeBanner(String tag, float xPixel, float yPixel, float width, float height, String configJson)",
    "void closeNativeBanner(String tag)",
    "void hideNative(String tag)",
    "boolean hasNative(String tag)",
    "void showHouseIconAd(int x, int y, int w, int h, String configJson)",
    "void closeHouseIconAd()",
    "void showHouseBannerAd(int x, int y, int w, int h, String configJson)",
    "void closeHouseBannerAd()",
    "void showHouseVideoAd(String configJson)",
    "boolean hasHouseAd()",
    "void noAd()",
    "void moreGame()",
    "void getMoreGames()",
    "void clickMoreGame(String package, String promotion)",
    "void crossPromotionResPrepared()",
    "void crossPromotionFinished()",

    // Other people, and other programs of the phone
    "void realNameVerify(String, String)",
    "void verifyIdCard()",
    "int getIdCardVerifyedAge()",
    "void playerFinder()",
    "String friends()",
    "void openAlbum()",
    "void openCamera()",
    "void joinQQGroup(String id, String)",
    "void support(String, String)",
    "void checkHelpEngagement()",
    "boolean hasApp(String packageName)",
    "void launchApp(String packageName)",
    "void checkUpdate()",
    "String cacheUrl(String)",

    // The phone's own business
    "void checkSegmentStatus()",
    "String getLocation()",
    "String isCNProviderPlatform()",
    "String getExtraData()",
    "void setPayVerifyUrl(String)",
    "void pushMessage(String key, String title, String content, int pushTime, boolean localTimeZone, String, String, "
    "String topics, int iosBadge, boolean useSound, String soundName, String)",
};
