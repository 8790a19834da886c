// The chat of a team. It also knows requests for cards, and the parcels that come with the month's pass.
#pragma once
#include "game/teams/client/ChatSystem.h"

class LeagueChatSystem : public ChatSystem {
public:
    ChatMessage ParseOneChatMessage(const Json& message) const override;
};
