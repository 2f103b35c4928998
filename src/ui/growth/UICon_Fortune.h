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
    List<Ref<ListItem_FortunePreset>> _ListItem_FortunePreset;
};
