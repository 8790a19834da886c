/*
 * Fills the tip from top to bottom: title, then the chain or one large picture, then one of three
 * texts about the item, then what it may give. The template's flags choose the parts, and m_isRare
 * wins over m_hasOrigins. The Show… methods set the lines of text and have NewCell() put a cell
 * for each item under the parent they name. The base show step comes last, when all cells exist.
 */
#include "game/shell/tips/UIPanel_ShowTip.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/items/MergeItemChain.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/tips/UI_ShowTip_Item.h"

REGISTER(UIPanel_ShowTip)

using Localization::Translate;

Steps UIPanel_ShowTip::OnShowUI()
{
    const auto* request = data<UIPanelData_ShowTip>();
    const auto& item = request->item;
    lbl_Title->SetText(item.HasChain() ? item.GetTranslatedChainName() : item.GetTranslatedItemName());
    // A chain of one item counts as no chain here and gets the large picture.
    if (item.ChainObj && item.ChainObj->ChainSize() > 1)
        ShowChain(*item.ChainObj, item, request->showBuy);
    else
        m_hero = AssetSystem::PictureOfItem(item.PrefabName);
    if (m_isRare)
        ShowHint(item);
    else if (m_hasOrigins)
        ShowOrigins(item);
    else
        m_LblDiscribe->SetText(item.GetTranslatedItemDesc());
    if (m_hasContents) {
        co_await WaitFrame {}; // all the new pictures would be too much for one frame
        ShowContents(item);
    }
    emit filled();
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_ShowTip::ShowChain(const MergeItemChain& chain, const MergeItemDefinition& item, bool showBuy)
{
    // The explained item is found by its address, so `item` must be the very object in the chain;
    // an equal copy would leave every cell unselected.
    for (const auto* one : chain.Items())
        NewCell(m_ChainRoot)->RefreshChain(*one, one == &item, showBuy);
    m_LblCollection->SetText(Translate(item.locKey_Output));
}

void UIPanel_ShowTip::ShowOrigins(const MergeItemDefinition& item)
{
    static const QHash<QString, QString> lines { { "Obj/Chain/MagicWand", "Obj/Chain/MagicWandDescribe" },
        { "Obj/Chain/EXP", "Obj/Chain/XPDescribe" },
        { "Obj/Chain/UniversalPrefb", "Obj/Chain/UniversalPrefbDescribe" } };
    // Chains in the table keep their own line even without origins; this one serves the others.
    const QString usual = item.originList.isEmpty() ? "" : "Obj/Main/Illustration/Text4";
    m_LblDiscribe->SetText(Translate(lines.value(item.ChainID(), usual)));
    AddOrigins(item.originList);
}

void UIPanel_ShowTip::ShowHint(const MergeItemDefinition& item)
{
    // For SubEXP the origins depend on the board, not on the item's originList. A board that isn't
    // listed gives no origins, and ShowHint() then writes a second line instead.
    static const QMap<MergeLevelType, QStringList> subExpFromDict {
        { MergeLevelType::branch_SpurLine4, { "Seaside_4", "Letters_5" } },
        { MergeLevelType::branch_SpurLine5, { "CatNest_4", "CatProducts_5" } },
        { MergeLevelType::branch_SpurLine6, { "Clothes_6", "PartyDessert_3" } },
        { MergeLevelType::branch_SpurLine7, { "SchoolBook_4", "StudyTool_4" } },
        { MergeLevelType::branch_SpurLine8, { "CardioEquipment_4", "LightFood_5" } },
    };
    const QString& chain = item.ChainID();
    const auto origins
        = chain == "Obj/Chain/SubEXP" ? subExpFromDict.value(FlyTargets::Instance().board) : QStringList();
    m_LblDiscribe->SetText(Translate("Obj/Main/Illustration/Text6"));
    AddOrigins(origins);
    if (origins.isEmpty())
        m_LblDiscribe2->SetText(Translate(chain == "Obj/Chain/EXP" ? "Obj/Main/Illustration/Text8"
                : item.PrefabName == "Needle"                      ? "Obj/Main/Illustration/Text9"
                                                                   : "Obj/Main/Illustration/Text7"));
}

void UIPanel_ShowTip::AddOrigins(const QStringList& items)
{
    for (const auto& name : items)
        NewCell(m_SpawnBgGrid)->RefreshOrigin(name, this);
}

void UIPanel_ShowTip::ShowContents(const MergeItemDefinition& item)
{
    // This runs after ShowHint(), so a line about contents replaces the hint's second line;
    // without contents that line stays.
    const auto contents = ContentsOf(item);
    if (!contents.isEmpty())
        m_LblDiscribe2->SetText(Translate("Obj/Main/Illustration/Text5"));
    for (const auto& name : contents)
        NewCell(m_ContainRoot)->RefreshContaner(name, item.CategoryType == MergeItemDefinition::boxed);
}

UI_ShowTip_Item* UIPanel_ShowTip::NewCell(QQuickItem* parent)
{
    return qobject_cast<UI_ShowTip_Item*>(AssetSystem::Instance().Instantiate("UI_ShowTip_Item", parent));
}
