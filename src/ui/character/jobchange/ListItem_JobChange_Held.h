// A tablet, guardian or transform in its stage: at the left what the player holds, in the middle what it becomes, each
// with its stats.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class JobChangeCon_Lists;
class ListItem_Mapae;
class SpiritIcon;
class Spirits;
class SuhoIcon;
class Text;
class TransformIcon;
struct HeldJobChangeData;
struct MapaeData;

class ListItem_JobChange_Held : public Component {
public:
    void Init(const Ref<JobChangeCon_Lists>& stage, const std::shared_ptr<HeldJobChangeData>& shown, bool isCurTab);
    void OnClickCheckBox();

    Ref<Text> _Text_Name, _Text_Stat, _Text_StatValue;
    Ref<SceneObject> Obj_Select;
    Ref<JobChangeCon_Lists> owner;
    std::shared_ptr<HeldJobChangeData> data;

    ListItem_JobChange_Held() : Component(Steps::None) {}

protected:
    virtual void Show(const HeldJobChangeData& choice) = 0;
    void ShowName(const std::string& name, int grade);
    void ShowStats(const List<std::pair<int, int>>& stats); // options and their values
};

class ListItem_JobChange_Mapae : public ListItem_JobChange_Held {
public:
    // As it will be: with the stats of the new one, its level and what growing has added. None when the tables lack it.
    static std::shared_ptr<MapaeData> Preview(const HeldJobChangeData& choice);

    Ref<::ListItem_Mapae> ListItem_Mapae;

protected:
    void Show(const HeldJobChangeData& choice) override;
};

class ListItem_JobChange_Spirit : public ListItem_JobChange_Held {
public:
    Ref<Text> _Text_Count;         // spare copies
    Ref<SceneObject> _SwichingCon; // the player has the new one already

protected:
    void Show(const HeldJobChangeData& choice) override;
    virtual SpiritIcon& Icon() const = 0;
};
class ListItem_JobChange_Sinsu : public ListItem_JobChange_Spirit {
public:
    Ref<SuhoIcon> _SinsuIcon;

protected:
    SpiritIcon& Icon() const override;
};
class ListItem_JobChange_Transform : public ListItem_JobChange_Spirit {
public:
    Ref<TransformIcon> _TransformIcon;

protected:
    SpiritIcon& Icon() const override;
};
