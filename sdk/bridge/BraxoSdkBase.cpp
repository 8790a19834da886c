#include "sdk/bridge/BraxoSdkBase.h"
#include "engine/scene/Stage.h"

namespace Quelto {
QString BraxoSdkBase::ProviderName(Text providerId)
{
    static constexpr std::pair<const char*, const char*> names[] = {
        { BraxoSdkSettings::playGames, "Google" },
        { BraxoSdkSettings::facebook, "Facebook" },
        { BraxoSdkSettings::apple, "Apple" },
        { BraxoSdkSettings::gameCenter, "Game Center" },
        { BraxoSdkSettings::email, "Email" },
    };
    for (const auto& [id, name] : names)
        if (providerId == id)
            return name;
    return "";
}

QSize BraxoSdkBase::ScreenSize() { return stage().window.size() * stage().window.devicePixelRatio(); }
}
