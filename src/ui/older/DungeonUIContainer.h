// The older window of dungeons: a list of them, what they drop, and the training cave on the last tab.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/TrainingCave.h"

class _TextData_SpecialDungeonInfo;

class SpecialDungeonContainer : public Component {
public:
    static std::string DungeonUseDow(const _TextData_SpecialDungeonInfo& row); // "월/수/금/"

    Dictionary<int, uint32_t> dic_SD_RemainT_Sec; // when their time ends, by their places from 1

    SpecialDungeonContainer() : Component(Steps::None) {}
};

class DropItemContainer : public Component {
public:
    void Close();

    DropItemContainer() : Component(Steps::None) {}
};

class DungeonUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(int tab);
    void GetDataResult(const List<uint32_t>& uEndTimeStamp);

    Ref<SceneObject> TitleContainer; // has the bar with the money while the window is open
    List<Ref<SceneObject>> Image_TabActive;
    Ref<SceneObject> Button_Tab_EventDungeon;
    Ref<::SpecialDungeonContainer> SpecialDungeonContainer;
    Ref<::DropItemContainer> DropItemContainer;
    Ref<SceneObject> DungeonContents; // of the tabs before the cave
    Ref<TrainingCaveCon> traningCaveCon;
    bool bUpdateData = true; // the first opening leaves the tabs as they are

    DungeonUIContainer() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
