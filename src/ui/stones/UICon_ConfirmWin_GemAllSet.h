// What a full page of gems gives by its lowest grade.
#pragma once

#include "ui/framework/UIConBase_Tab.h"

class _TextData_GemSet;

class ListItem_GemAllSet : public Component {
public:
    void Init(const _TextData_GemSet& gemSetInfo, bool enabled);

    Ref<Text> Text_SetName, Text_Effect;

    ListItem_GemAllSet() : Component(Steps::None) {}
};

class UICon_ConfirmWin_GemAllSet : public UIConBase_Tab {
public:
    using UIConBase_Tab::Open;
    void Open(int curPageIdx);
    void Init() override;
    void OnSubtab(int subtabIdx); // subtabIdx: a page of gems
    void SetMainTab(int /*tabNum*/) override {}

    List<Ref<ListItem_GemAllSet>> GemAllSets; // by grade
};
