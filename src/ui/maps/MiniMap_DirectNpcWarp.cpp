/*
 * A row of a list of warps that asks for the price before it sends the player off. Show keeps the
 * warp's index and fills in picture and name; OnClick finds the warp again by that index, and a
 * yes sends the request to the server. The rows are pooled, so one object stands for different
 * warps in turn.
 */
#include "ui/maps/MiniMap_DirectNpcWarp.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/maps/WarpQuestion.h"

COMPONENT(MiniMap_DirectNpcWarp, Component, FIELDS(_Image_Icon, _Text_Name), ACTIONS(OnClick))

void MiniMap_DirectNpcWarp::Show(const _TextData_WarpInfo& warp) {
    _i32WarpIndex = warp.iWarp_Index;
    ShowWarpPlace(warp, _Image_Icon, _Text_Name);
}

void MiniMap_DirectNpcWarp::OnClick() {
    const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(_i32WarpIndex);
    // Checked at the click, not in Show, as the answer may have changed while the row was visible.
    if (!Game().MayWarp(_i32WarpIndex) || !warp) return;
    AskedPrice price = WarpQuestion::PriceInCoins(*warp);
    price.Label = GameMain::GetAutoTranslate("MiniMap_DirectNpcWarp.OnClick.61.48");
    // While the question is open the list can be filled anew, and this row then leads to somebody else.
    const auto lead = [asked = _i32WarpIndex] { Game().networkMain->UIWarp(asked); };
    UIManager::instance->ConfirmWin_Cost(price, {this, OnYes(lead)}, WarpQuestion::TitleOf(*warp));
}

Ref<Component> MiniMap_DirectNpcWarp::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<MiniMap_DirectNpcWarp>();
}
void MiniMap_DirectNpcWarp::OnOutPooled() {
    Object().SetActive(true);
}
// Only hides the row. The index stays until the next Show, which has to come before the row is
// used again.
void MiniMap_DirectNpcWarp::OnPooled() {
    Object().SetActive(false);
}
