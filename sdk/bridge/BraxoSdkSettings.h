// What the operator of the game sets: addresses, and names that outside services give.
#pragma once

namespace Quelto::BraxoSdkSettings {
inline constexpr const char* shareHashTag = "#Vantorel";
inline constexpr const char* feedbackForm = "https://feedback.example/form";
inline constexpr const char* termsOfUse = "https://vantorel.example/terms";
inline constexpr const char* privacyPolicy = "https://vantorel.example/privacy";
inline constexpr const char* deletionForm = "https://vantorel.example/delete-account";
inline constexpr const char* chatDatabase = "https://chat.example/"; // for operations that name no database

// If a partner sells the game as a package of its own, the players of that package have their own chat database, too.
inline constexpr const char* partnerPackage = "example.partner.vantorel";
inline constexpr const char* partnerChatDatabase = "https://partner.chat.example/";

// How the sign-in service calls its providers.
inline constexpr const char* playGames = "playgames.example";
inline constexpr const char* facebook = "facebook.example";
inline constexpr const char* apple = "apple.example";
inline constexpr const char* gameCenter = "gamecenter.example";
inline constexpr const char* email = "password";
}
