#include "ui/buffs/BuffIcon.h"

#include "engine/ui/Image.h"
#include "game/records/BuffRecords.h"
#include "ui/framework/UIManager.h"

void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff) {
    DrawBuffIcon(icon, buff.GetSprite());
}
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture) {
    icon->SetSprite(UIManager::instance->GetSprite(picture));
}
