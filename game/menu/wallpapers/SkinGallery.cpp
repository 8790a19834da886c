#include "game/menu/wallpapers/SkinGallery.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"

REGISTER(SkinGallery)

void SkinGallery::Refresh() {}
void SkinGallery::RefreshLanguageText() {}
bool SkinGallery::HasNews() { return ChooseSkinSystem::Instance().HasNews(); }
