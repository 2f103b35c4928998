#include "world/FieldItem.h"

#include "engine/NotBuilt.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

COMPONENT(FieldItem, Clickable, FIELDS(Text_Name, _bodyTr, HudCanvas, ownerDebugImage), ACTIONS())

[[gnu::weak]] void FieldItem::Init(int, int, uint32_t, CharacterType, int, bool, DeadOrAlive, uint32_t) {
    NotBuilt("FieldItem::Init");
}

[[gnu::weak]] std::string FieldItem::GetName() {
    NotBuilt("FieldItem::GetName");
    return {};
}

[[gnu::weak]] void FieldItem::ShowOutLine() {
    NotBuilt("FieldItem::ShowOutLine");
}

[[gnu::weak]] void FieldItem::HideOutLine() {
    NotBuilt("FieldItem::HideOutLine");
}

[[gnu::weak]] void FieldItem::SetItemEffect() {
    NotBuilt("FieldItem::SetItemEffect");
}

[[gnu::weak]] void FieldItem::ReleaseEffect() {
    NotBuilt("FieldItem::ReleaseEffect");
}

[[gnu::weak]] void FieldItem::DoDropEffect(int, bool, const Int3&, float) {
    NotBuilt("FieldItem::DoDropEffect");
}

[[gnu::weak]] Routine FieldItem::DropProcess(int, bool, Int3, float) {
    NotBuilt("FieldItem::DropProcess");
    co_return;
}
