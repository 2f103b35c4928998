#include "ui/maps/MiniMap_DirectNpcWarp.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/maps/WarpPlace.h"
#include "ui/maps/WarpQuestion.h"

COMPONENT(MiniMap_DirectNpcWarp, Component, FIELDS(_Image_Icon, _Text_Name), ACTIONS(OnClick))

void MiniMap_DirectNpcWarp::Show(const _TextData_WarpInfo& warp) {
    _i32WarpIndex = warp.iWarp_Index;
    ShowWarpPlace(warp, _Image_Icon, _Text_Name);
}

void MiniMap_DirectNpcWarp::OnClick() {
    const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(_i32WarpIndex);
    if (!Game().MayWarp(_i32WarpIndex) || !warp) return;
    if (WarpQuestion::IsFreeStep(warp->iWarp_MapID, warp->GetCost())) return Leave();
    AskedPrice price = WarpQuestion::PriceInCoins(*warp);
    price.Label = GameMain::GetAutoTranslate("MiniMap_DirectNpcWarp.OnClick.61.48");
    UIManager::instance->ConfirmWin_Cost(price, {this, OnYes([this] { Leave(); })}, WarpQuestion::TitleOf(*warp));
}
void MiniMap_DirectNpcWarp::Leave() {
    Game().networkMain->UIWarp(_i32WarpIndex);
    // The list closes, since it would cover the NPC that the player has come to.
    if (const auto map = Object().GetComponentInParent<UICon_Minimap>()) map->ClickNpcList();
}

Ref<Component> MiniMap_DirectNpcWarp::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<MiniMap_DirectNpcWarp>();
}
void MiniMap_DirectNpcWarp::OnOutPooled() {
    Object().SetActive(true);
}
void MiniMap_DirectNpcWarp::OnPooled() {
    Object().SetActive(false);
}
