#include "game/menu/book/BookSaveSystem.h"

void BookSaveSystem::LoadData() {}

MergeItemDiscoveryState BookSaveSystem::State(const QString& key) const
{
    return m_states.value(key, MergeItemDiscoveryState::Undiscovered);
}

bool BookSaveSystem::IsDiscovered(const QString& key) const { return State(key) >= MergeItemDiscoveryState::Unlock; }

bool BookSaveSystem::TryNewDiscoveryItem(const QString&) { return false; }
bool BookSaveSystem::OpenGift(const QString&, QPointF) { return false; }

Json BookSaveSystem::GetSaveDataToFirestore() const { return nullptr; }
void BookSaveSystem::SetSaveDataFromFirestore(const Json&) {}
void BookSaveSystem::SaveData(const QString&, MergeItemDiscoveryState) {}
