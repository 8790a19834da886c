#include "game/teams/client/LeagueSystem.h"

LeagueSystem& LeagueSystem::Instance() { return single<LeagueSystem>(); }

bool LeagueSystem::IsValidLeagueName(const QString& name)
{
    const auto isPlain = [](QChar one) { return one.isLetter() || one.isDigit() || one.isPunct() || one.isSpace(); };
    const bool isAddress = name.startsWith("www.") || name.contains("://") || name.endsWith(".com");
    return !name.trimmed().isEmpty() && std::ranges::all_of(name, isPlain) && !isAddress;
}

void LeagueSystem::AskForWord(const char* function, const Json& params, const Told& completed, const Told& error)
{
    const auto read = [=](const QString& text) {
        const Json answer = Json::parse(text.toUtf8());
        const Json* word = IsOk(answer) ? answer.find("message") : nullptr;
        if (const Told& told = word ? completed : error)
            told(word ? Quelto::ConvertExtensions::Text(*word) : "parse_json_error");
    };
    CallServer(function, params, read, error);
}

PlayerAndLeague Quelto::PlainJson<PlayerAndLeague>::Read(const Json& answer)
{
    const Json& data = answer["data"];
    if (data["player"].isNull())
        throw Error("the answer lacks the player");
    PlayerAndLeague now { FromJson<LeaguePlayerData>(data["player"]), {} };
    const bool isInLeague = now.player.JoinState() == LeaguePlayerState::InLeague;
    if (isInLeague)
        now.league = TryFromJson<LeagueData>(data["league"]);
    if (isInLeague && !now.league)
        throw Error("the answer lacks the player's team");
    return now;
}

LeagueList Quelto::PlainJson<LeagueList>::Read(const Json& leagues)
{
    if (!leagues.isObject())
        throw Error("named teams are expected");
    LeagueList list;
    for (const auto& [id, league] : leagues.object())
        if (const auto team = TryFromJson<LeagueData>(league))
            list << *team;
    return list;
}
