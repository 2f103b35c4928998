#include "ui/buffs/BuffIcon.h"

#include "engine/ui/Image.h"
#include "game/records/BuffRecords.h"
#include "ui/framework/UIManager.h"

void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff) {
    icon->SetSprite(UIManager::instance->GetSprite(buff.GetSprite()));
}
