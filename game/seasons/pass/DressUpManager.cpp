/*
 * Keeps the list of standing pieces in memory and in the save. TryUnlockNext() and ResetDressUp()
 * change the list, save it and only then signal, so a listener finds the new state in both places.
 * A cloud copy goes into the save alone; the list in memory follows with the next Init().
 */
#include "game/seasons/pass/DressUpManager.h"
#include "base/SaveUtils.h"
#include "base/SavedNumbers.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "sdk/core/data/JsonUtil.h"

static constexpr auto SaveKey_UnlockList = "dressupsave_unlocklist", shownKey = "DressUpChangePage";

DressUpManager& DressUpManager::Instance() { return single<DressUpManager>(); }

void DressUpManager::Init()
{
    m_unlocked.clear();
    // Numbers outside 1 to 12 and repeats are dropped: 3, 3, 15 becomes 3.
    for (const int piece : SavedNumbers::Get(SaveKey_UnlockList))
        if (piece >= 1 && piece <= Pieces && !m_unlocked.contains(piece))
            m_unlocked << piece;
}

bool DressUpManager::IsOpen() const { return BattlePassSystem::Instance().IsUnlocked(); }
bool DressUpManager::IsShowChangeAnim() const { return IsOpen() && !SaveUtils::GetBool(shownKey); }
void DressUpManager::SetShown() { SaveUtils::SetBool(shownKey, true); }

int DressUpManager::TryUnlockNext()
{
    // The lowest gap is filled first: with 1, 2 and 4 standing, 3 comes next.
    for (int piece = 1; piece <= Pieces; ++piece)
        if (!m_unlocked.contains(piece)) {
            m_unlocked << piece;
            Save();
            unlocked(piece);
            return piece;
        }
    return 0;
}

void DressUpManager::ResetDressUp(int pieces)
{
    // iota overwrites whatever stood before: 3 gives 1, 2, 3, and 0 leaves the list empty.
    m_unlocked.resize(pieces);
    std::iota(m_unlocked.begin(), m_unlocked.end(), 1);
    Save();
    begun();
}

void DressUpManager::Save() const { SavedNumbers::Set(SaveKey_UnlockList, m_unlocked); }

Json DressUpManager::GetSaveDataToFirestore() const
{
    // The reader below uses the same spelling of this key; changing it would lose the pieces in
    // copies already stored.
    return Json::Object { { "unlicklist", Quelto::JsonUtil::Serialize(m_unlocked) },
        { "shown", SaveUtils::GetBool(shownKey) } };
}

// A cloud copy without pieces removes those here: pieces are gifts of the pass, whose claims come from the same copy.
void DressUpManager::SetSaveDataFromFirestore(const Json& data)
{
    SaveUtils::SetString(SaveKey_UnlockList, data["unlicklist"].toQString());
    SaveUtils::SetBool(shownKey, data["shown"].toBool());
}
