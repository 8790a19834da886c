// Asks whether a tool shall change the item `goal`.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

class MergeItemDefinition;

enum class SecondConfirmType { MagicWand, UniversalPrefb };

struct UIPanelData_MergeItemSecondConfirm : UIPanelDataBase {
    UIPanelData_MergeItemSecondConfirm(
        SecondConfirmType type, const MergeItemDefinition& goal, std::function<void()> confirm)
        : UIPanelDataBase("UIPanel_MergeItemSecondConfirm", UIShowLayer::Popup),
          m_type(type),
          m_goalDef(goal),
          m_confirmCB(std::move(confirm))
    {
    }
    SecondConfirmType m_type;
    const MergeItemDefinition& m_goalDef;
    std::function<void()> m_confirmCB;
};
