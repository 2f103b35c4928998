/*
 * Chooses the picture of a row that is about an item, a person or a tablet. Each function looks
 * the thing up by its number, and OwnOr decides between the cell and the thing's picture.
 */
#include "tables/PictureOfRow.h"

#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"

template <typename Thing>
static std::string OwnOr(const std::string& own, const Thing* thing, std::string Thing::*picture) {
    // Without a thing even "0" comes back unchanged, so the null pointer isn't followed. An empty
    // cell counts as a picture of its own.
    const bool hasOwn = own != "0" || !thing;
    return hasOwn ? own : thing->*picture;
}

std::string PictureOfItem(const std::string& own, int item) {
    return OwnOr(own, TextDataHolder::GetTextData_ItemInfo().Find(item), &_TextData_ItemInfo_New::strItem_Sprite);
}
std::string PictureOfNpc(const std::string& own, int npc) {
    return OwnOr(own, TextDataHolder::GetTextData_NPCInfo().Find(npc), &_TextData_NPCInfo_New::strIdle_Image);
}
std::string PictureOfTablet(const std::string& own, int tablet) {
    const _TextData_MapaeInfo* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(tablet);
    return OwnOr(own, row, &_TextData_MapaeInfo::strMapae_Icon);
}
