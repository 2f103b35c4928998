// The buffs of the clan, in its window.
#pragma once

#include "ui/framework/UICon.h"

// One of its two lists.
class MunpaNormalBuffList : public UICon {
public:
    int _i32UpgradeID = 0; // the buff whose level is being raised
};
class MunpaRaidBuffList : public UICon {
public:
    int _i32UpgradeID = 0;
};

class MunpaBuffInfoCon : public Component {
public:
    void Open();
    void Close();
    void UpdateMunpaMoney();
    void UpdateCurrentBuffInfo(); // of the chosen buff
    void NormalBuffUpgrade();     // the buff that its list names has one level more
    void RaidBuffUpgrade();

    Ref<MunpaNormalBuffList> _NomalBuffList;
    Ref<MunpaRaidBuffList> _RaidBuffList;
};
