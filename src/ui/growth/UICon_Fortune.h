// The window of fortunes.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

// One of its pages.
class ListItem_FortunePreset : public Component {
public:
    bool GetLock() const;
};

class UICon_Fortune : public UICon {
public:
    // --- What the server has done to the fortunes
    void FortuneInsertProcess(); // options were rolled
    void FortuneConfirmedProcess();
    void FortuneResetProcess();
    void FortunePresetProgress();
    void FortuneOptionLockSet();

    List<Ref<ListItem_FortunePreset>> _ListItem_FortunePreset;
};
