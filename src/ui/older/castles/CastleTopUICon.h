// The bar above the field while a castle is fought for, on the older main screen: its three towers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

#include <span>

class Image;
class Text;

class CastleTopUICon : public Component {
public:
    void SetTopMultiBar(std::span<const uint32_t> arry); // each tower's holder and life

    List<Ref<Text>> Text_Multi_HpPer, Text_Multi_Explain;
    List<Ref<Image>> Hp_Multi_Fill;
    List<Color> TeamColor; // by team

    CastleTopUICon();
};
