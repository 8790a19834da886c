// The chat of a team: its members also trade cards there, and who buys the season pass has something for all.
#pragma once
#include "game/teams/client/ChatSystem.h"

class LeagueChatSystem : public ChatSystem {
public:
    ChatMessage ParseOneChatMessage(const Json& message) const override;
};
