#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void FieldObjectManage::CreateMyCharacter_New(const SP_MyCharacterInfo_New&) {
    NotBuilt("FieldObjectManage::CreateMyCharacter_New");
}

[[gnu::weak]] void FieldObjectManage::SetMyAppear() {
    NotBuilt("FieldObjectManage::SetMyAppear");
}
