#include "game/menu/wallpapers/SkinGallery.h"

REGISTER(SkinGallery)

void SkinGallery::Refresh() {}
void SkinGallery::RefreshLanguageText() {}
bool SkinGallery::HasNews() { return false; }
