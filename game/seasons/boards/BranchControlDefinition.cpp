#include "game/seasons/boards/BranchControlDefinition.h"

using BranchControl = BranchControlDefinition;

const QList<int> BranchControl::OpenBranchList { 4, 5, 6, 7, 8 };

static constexpr BranchControl branchControls[] {
    { 1, MergeLevelType::branch1, "Obj/SpurLine/SpurLine1Title", "Obj/SpurLine/SpurLine1Describe" },
    { 2, MergeLevelType::branch_halloween, "Obj/SpurLine/SpurLine2Title", "Obj/SpurLine/SpurLine2Describe" },
    { 3, MergeLevelType::branch_christmas, "Obj/SpurLine/SpurLine3Title", "Obj/SpurLine/SpurLine3Describe" },
    { 4, MergeLevelType::branch_SpurLine4, "Obj/SpurLine/SpurLine4Title", "Obj/SpurLine/SpurLine4Describe" },
    { 5, MergeLevelType::branch_SpurLine5, "Obj/SpurLine/SpurLine5Title", "Obj/SpurLine/SpurLine5Describe" },
    { 6, MergeLevelType::branch_SpurLine6, "Obj/SpurLine/SpurLine6Title", "Obj/SpurLine/SpurLine6Describe" },
    { 7, MergeLevelType::branch_SpurLine7, "Obj/SpurLine/SpurLine7Title", "Obj/SpurLine/SpurLine7Describe" },
    { 8, MergeLevelType::branch_SpurLine8, "Obj/SpurLine/SpurLine8Title", "Obj/SpurLine/SpurLine8Describe" },
};

template <class Key> static const BranchControl* findControl(Key BranchControl::*member, Key key)
{
    const auto* found = std::ranges::find(branchControls, key, member);
    return found == std::end(branchControls) ? nullptr : found;
}

const BranchControl* BranchControl::Find(int version) { return findControl(&BranchControl::BranchVersion, version); }
const BranchControl* BranchControl::Of(MergeLevelType board) { return findControl(&BranchControl::BranchType, board); }

int BranchControl::After(int version)
{
    const auto next = std::ranges::upper_bound(OpenBranchList, version);
    return next == OpenBranchList.end() ? OpenBranchList.first() : *next;
}
