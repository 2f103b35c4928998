#include "world/FieldItem.h"

#include "art/RankLooks.h"
#include "engine/Clock.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/field/GOPoolManager.h"

COMPONENT(FieldItem, Clickable, FIELDS(Text_Name, _bodyTr, HudCanvas, ownerDebugImage), ACTIONS())

// Null for an unknown item.
static const _TextData_ItemInfo_New* RowOf(const FieldItem& item) {
    return TextDataHolder::GetTextData_ItemInfo().Find(item.itemIndex);
}

namespace {
// How a thing shines on the ground: each has a light in the colour of its rank, and good ones a beam as well.
struct LootShine {
    Color Light;
    const char* Beam = ""; // an effect, which has the colour of the rank in its name
};
LootShine ShineOf(const FieldItem& item) {
    const auto* row = RowOf(item);
    if (!row) return {};
    const RankLook& look = LookOfRank(row->iItem_ItemRank);
    return {Hex(look.Light), look.Beam};
}
} // namespace

void FieldItem::Init(int x, int y, uint32_t _fieldUnique, int index, bool boundType) {
    Clickable::Init({.Tile = {x, y}, ._fieldUnique = _fieldUnique, .Kind = CharacterType::FIELDITEM});
    itemIndex = index;
    this->boundType = boundType;
    Object().SetLocalScale(Vector3::One); // an earlier flight may have been cut short
    Text_Name->SetText("");
    SetItemEffect();
    ShowModel();
    Stop(dropRoutine);
    dropRoutine = nullptr;
}

void FieldItem::OnRemove() {
    Clickable::OnRemove();
    ReleaseEffect();
}

std::string FieldItem::GetName() const {
    const auto* row = RowOf(*this);
    return row ? row->GetName() : "";
}

// All items use the same model. If it has no art of its own, it is drawn as the item.
void FieldItem::ShowModel() {
    _ModelSocket->SetModel(MODEL_TYPE::ITEM, "Item", false);
    const auto* row = RowOf(*this);
    if (!row || !_ModelSocket->_Model) return;
    _ModelSocket->_Model->SetFigure(MODEL_TYPE::ITEM, row->strItem_Sprite);
    _ModelSocket->_Model->SetLight(ShineOf(*this).Light);
}

void FieldItem::ShowName() {
    constexpr float Paler = 0.6f; // readable within its dark outline, and below a tree
    const auto* row = RowOf(*this);
    if (!row) return;
    Text_Name->SetText(row->GetName(boundType));
    Text_Name->SetColor(Color::Lerp(TextData_ItemInfo::GetItemColor(row->iItem_ItemRank), Color::White, Paler));
}

void FieldItem::ShowOutLine() {
    _ModelSocket->ClickObject(true, true);
}

void FieldItem::HideOutLine() {
    _ModelSocket->ClickObject(false, true);
}

void FieldItem::SetItemEffect() {
    ReleaseEffect();
    _ItemEffect =
        Game().OutPoolEffect(nullptr, ShineOf(*this).Beam, _ModelSocket->Object().Position(), {}, Vector3::One, false);
    if (!_ItemEffect) return;
    SceneObject& effect = _ItemEffect->Object();
    effect.SetParent(_bodyTr);
    effect.SetLocalPosition({});
    effect.SetLocalRotation({});
    effect.SetActive(true);
}

void FieldItem::ReleaseEffect() {
    if (_ItemEffect) Game().EffectPoolManager->Pool(&_ItemEffect->Object());
    _ItemEffect = nullptr;
}

void FieldItem::DoDropEffect(const Int3& startpos) {
    Stop(dropRoutine);
    Start(dropRoutine, DropProcess(startpos));
}

Routine FieldItem::DropProcess(Int3 startpos) {
    constexpr float UntilItFlies = 0.6f; // seconds, in which whoever dropped it falls
    ReleaseEffect();
    _ModelSocket->RemoveModel();
    co_await Seconds(UntilItFlies);
    ShowModel();
    if (!RowOf(*this)) co_return;
    ShowName();
    deadOrAlive = DeadOrAlive::ALIVE;

    SceneObject& object = Object();
    Vector3 size = object.LocalScale();
    Vector3 from = ComputePosition(CelltoWorld(startpos)), to = ComputePosition(CelltoWorld(finaltilexy));
    Vector3 over = (from + to) * 0.5f + Vector3(0, 6, 0);
    constexpr float length = 0.3f;
    for (float passed = 0; passed < length; passed += Clock::FrameTime()) {
        float part = passed / length, scale = 0.5f + 0.5f * part;
        object.SetLocalScale({scale, scale, scale});
        Vector3 rising = from + (over - from) * part;
        object.SetPosition(rising + (to - rising) * part);
        co_await NextFrame();
    }
    InitPosition(finaltilexy);
    object.SetLocalScale(size);
    SetItemEffect();
}
