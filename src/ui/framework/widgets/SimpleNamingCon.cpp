#include "ui/framework/widgets/SimpleNamingCon.h"

#include "engine/ui/FreeRoom.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

COMPONENT(SimpleNamingCon, Component, FIELDS(SimpleExplain, Text_SimpleExplain), ACTIONS(SimpleExplainOff))

void SimpleNamingCon::ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                               const std::string& background) {
    Start(Show(icon, picture, name, background, {50, 0}, false));
}

void SimpleNamingCon::ClickItemIcon(uint64_t uItemUnique, const Ref<SceneObject>& IconObj) {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(uItemUnique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row) return SimpleExplainOff();
    std::string name = row->GetName(item->boundType);
    if (!row->IsEquipment())
        name += " " + Amount(item->qtx) + Words("SYSTEM.BASIC.TYPE.CNT.2");
    else if (item->reinforcement > 0)
        name = fmt::format("+{} {}", item->reinforcement, name);
    ShowItem(*row, name, IconObj);
}
void SimpleNamingCon::ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType,
                                    const Ref<SceneObject>& IconObj) {
    if (!itemData) return SimpleExplainOff();
    ShowItem(*itemData, itemData->GetName(broundType), IconObj);
}
void SimpleNamingCon::ShowItem(const _TextData_ItemInfo_New& row, const std::string& name,
                               const Ref<SceneObject>& icon) {
    constexpr float Gap = 6;
    Start(Show(icon, icon, TextData_ItemInfo::GetItemHexColorCodes(row.iItem_ItemRank) + name + "</color>",
               TextData_ItemInfo::GetClassBgName(row.iItem_ItemRank), {icon->Rectangle()->Width() / 2 + Gap, 0}, true));
}

void SimpleNamingCon::NameSoon(std::function<void()> name) {
    constexpr float Rests = 0.5f;
    CancelDelayed("Name");
    After("Name", Rests, std::move(name));
}

void SimpleNamingCon::SimpleExplainOff() {
    CancelDelayed("Name");
    SimpleExplain->SetActive(false);
}

Routine SimpleNamingCon::Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background,
                              Vector2 place, bool keepsFree) {
    co_await NextFrame(); // the release of this tap hides it first
    if (!icon || !picture || !picture->ActiveSelf()) {
        SimpleExplainOff();
        co_return;
    }
    SimpleExplain->SetActive(true);
    Text_SimpleExplain->SetColor(Color::White);
    Text_SimpleExplain->SetText(name);
    constexpr float Rim = 34, Narrowest = 120, Widest = 360;
    SimpleExplain->Rectangle()->SetWidth(std::clamp(Text_SimpleExplain->PreferredWidth() + Rim, Narrowest, Widest));
    if (auto back = SimpleExplain->GetComponent<Image>())
        back->SetSprite(UIManager::instance->GetSprite(background, AtlasType::BundleUIAtlas));
    SimpleExplain->SetParent(icon, Keep::Local);
    SimpleExplain->Rectangle()->SetAnchoredPosition(place);
    SimpleExplain->SetParent(&Object(), Keep::World);
    // At the edge of the screen it moves in.
    const auto corners = SimpleExplain->Rectangle()->WorldCorners();
    const float over = std::max(corners[2].X - Input::ScreenSize().X, 0.f) + std::min(corners[0].X, 0.f);
    if (over != 0) SimpleExplain->SetPosition(SimpleExplain->Position() - Vector3{over, 0, 0});
    if (keepsFree) FreeRoom::Settle(*SimpleExplain, 2);
}
