// Brings the player to the sieges that he takes part in, from the older main screen. A defender has up to two ways into
// the castle, an attacker one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/CountDown.h"

class Image;
class Text;
class _TextData_CastleInfo;
struct class_CastleInfo;

class ListItem_CastleWarp : public Component {
public:
    void Set(const _TextData_CastleInfo& row, const class_CastleInfo& castle);
    void ClickWarp(int warpType);
    void TimeProgress(int cType); // cType: an enum_CastleType

    Ref<Image> Image_Castle_Tab, Image_MunpaMark;
    Ref<Text> Text_CastleName, Text_MunpaName, Text_ProgressTime, Text_CostCoin;
    // each is named after the number of its CastleAction: Defend, DefendInside, Attack
    Ref<SceneObject> Button_Type1_Warp30, Button_Type1_Warp31, Button_Type1_Warp32;
    int iCastleID = 0;

    ListItem_CastleWarp() : Component(Steps::None) {}

private:
    void SetRemainTime(int64_t left);
    CountDown remaining;
};

class CastleWarpUIContainer : public Component {
public:
    void Open();
    void Close();
    void SetWarpBtn();
    void CastleWarp(int castleID, int warpType); // warpType: a CastleAction. Asks first whether to pay the price.
    void Move_ConfirmRecive(bool bConfirm, int CastleID, int WarpType); // the answer to that

    List<Ref<ListItem_CastleWarp>> Button_Type1_CastleWarp;
    Ref<SceneObject> Text_None; // says that there is nowhere to go now

    CastleWarpUIContainer() : Component(Steps::None) {}
};
