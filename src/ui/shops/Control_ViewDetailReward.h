// Shows what a package holds, or what can be chosen from a box.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_GoodsDetail;

// Whether the player chooses one thing of a box, or gets all.
enum class DetailRewardType : int32_t { SelectBox = 0, PackageBox = 1 };

class Control_ViewDetailReward : public UICon {
public:
    using UICon::Open;
    void Open(int index, DetailRewardType _type); // index: the row in the table of packages, or in that of such boxes

    List<Ref<ListItem_GoodsDetail>> list_GoodsDetail;
};
