// A game of ours that the phone would like to see on the loading screen. No feature uses it yet.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/core/data/JsonUtil.h"

class LoadingPromotionSystem {
public:
    static LoadingPromotionSystem& Instance();
    void InitSystem();
    void ParsePackage(const QString& description); // a description that can't be read changes nothing
    void GetApp(const QString& package) const;     // opens the game's page in the store

    struct PackageInfo {
        int width = 0, height = 0; // size of the picture
        QString icon_path, package_name;
        float anchor_x = 0, anchor_y = .6F; // where on the screen, as shares of it
        float pivot_x = 0, pivot_y = .5F;   // which point of the picture stands there
        int fps = 0;                        // speed of a moving picture

        bool IsGif() const { return icon_path.endsWith(".gif"); }
        void Members(auto& member)
        {
            member("width", width);
            member("height", height);
            member("icon_path", icon_path);
            member("package_name", package_name);
            member("anchor_x", anchor_x, Quelto::FloatStringJsonConverter());
            member("anchor_y", anchor_y, Quelto::FloatStringJsonConverter());
            member("pivot_x", pivot_x, Quelto::FloatStringJsonConverter());
            member("pivot_y", pivot_y, Quelto::FloatStringJsonConverter());
            member("fps", fps);
        }
    };
    std::optional<PackageInfo> PackageInfoDict; // none so far
};
