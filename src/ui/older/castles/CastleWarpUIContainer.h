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
    void TimeProgress(int cType); // enum_CastleType

    Ref<Image> Image_Castle_Tab, Image_MunpaMark;
    Ref<Text> Text_CastleName, Text_MunpaName, Text_ProgressTime, Text_CostCoin;
    Ref<SceneObject> Button_Type1_Warp30, Button_Type1_Warp31, Button_Type1_Warp32; // CastleAction: Defend and so on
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
    void CastleWarp(int castleID, int warpType); // a CastleAction; asks whether to pay for it
    void Move_ConfirmRecive(bool bConfirm);

    List<Ref<ListItem_CastleWarp>> Button_Type1_CastleWarp;
    Ref<SceneObject> Text_None;     // says that there is nowhere to go now
    int CastleID = 0, WarpType = 0; // what is asked for

    CastleWarpUIContainer() : Component(Steps::None) {}
};
