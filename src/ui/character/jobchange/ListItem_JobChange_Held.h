// A tablet, guardian or transform in its stage, with its stats: on the left the present one, in the middle the one that
// it turns into.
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
    // The new tablet, with its stats, its level and its bonus from growing. Null if the tables lack it.
    static std::shared_ptr<MapaeData> Preview(const HeldJobChangeData& choice);

    Ref<::ListItem_Mapae> ListItem_Mapae;

protected:
    void Show(const HeldJobChangeData& choice) override;
};

class ListItem_JobChange_Spirit : public ListItem_JobChange_Held {
public:
    Ref<Text> _Text_Count;         // how many spare copies the player has
    Ref<SceneObject> _SwichingCon; // shown if the player already has the new one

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
