/*
 * Puts a buff's picture on an icon; the overload for records passes its picture to the other one.
 */
#include "ui/buffs/BuffIcon.h"

#include "engine/ui/Image.h"
#include "game/records/BuffRecords.h"
#include "ui/framework/UIManager.h"

void DrawBuffIcon(const Ref<Image>& icon, ShownEffect& effect) {
    DrawBuffIcon(icon, effect.GetSprite());
}
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture) {
    icon->SetSprite(UIManager::instance->GetSprite(picture));
}
