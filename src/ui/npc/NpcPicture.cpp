/*
 * Looks up an NPC's picture name and sets the sprite, unless the name is "0" or the image null.
 */
#include "ui/npc/NpcPicture.h"

#include "engine/ui/Image.h"
#include "tables/PictureOfRow.h"
#include "ui/framework/UIManager.h"

void ShowNpcPicture(const Ref<Image>& picture, int npc, AtlasType atlas, const std::string& own) {
    const std::string name = PictureOfNpc(own, npc);
    if (picture && name != "0") picture->SetSprite(UIManager::instance->GetSprite(name, atlas));
}
