// What the game tells about itself: all of it goes into one log.
#include "native/NativeRows.h"

static const NativeRows reportRows {
    "void trackScreen(String screenClass, String screenName)",
    "void trackScreenStart(String label)",
    "void trackScreenEnd(String label)",
    "void trackEvent(String category, String action, String label, int value)",
    "void trackEvent(String category, String keyValueData)",
    "void trackMainLine(String label, int value)",
    "void trackActivityStart(String label, String catalog)",
    "void trackActivityEnd(String label)",
    "void trackActivityStep(String label, int value)",
    "void trackActivityEvent(String label, String catalog, float value, boolean iap)",
    "void trackRetentionStep(int stepId, String stepName)",
    "void trackEngagement(long seconds)",
    "void recordCoreAction(String label, int count)",
    "void commitCoreAction(String label)",
    "void spendVirtualCurrency(String label, String itemid, int value, int currentValue, String catalog)",
    "void earnVirtualCurrency(String label, String itemid, int value, int currentValue)",
    "void recordVirtualCurrency(String name, int value)",
    "void logFinishLevel(String level)",
    "void logFinishAchievement(String achievement)",
    "void logFinishTutorial(String tutorial)",
    "void logError(String errorMessage)",
    "void saveUserAttribute(String dataJsonString)",
    "void setUserTag(String tag)",
    "void setUserProperty(String key, String value)",
};
