// The bar above the field while a castle is fought for, on the older main screen: the life of one of its buildings,
// or that of three towers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <span>

class Image;
class Text;

class CastleTopUICon : public Component {
public:
    void CastleHPBar(int percent);                       // of the one building; 0 hides the bar
    void SetTopMultiBar(std::span<const uint32_t> arry); // the three towers, each with its holder and life
    void SetActiveBar(bool bMulti);

    Ref<SceneObject> Single, Multi;
    Ref<Image> Hp_Fill;
    Ref<Text> Text_HpPer;
    List<Ref<Text>> Text_Multi_HpPer, Text_Multi_Explain;
    List<Ref<Image>> Hp_Multi_Fill;
    List<Color> TeamColor; // by team
    bool bMultiHP = false;

    CastleTopUICon();
};
