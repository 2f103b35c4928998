// A row for a collection: its name, its stats and its members.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class SpiritIcon;
class SuhoIcon;
class Text;
class TransformIcon;
struct SpiritSet;

class SpiritSetMember : public ListItem {
public:
    virtual SpiritIcon& Icon() const = 0;
    void Show(int index);
    void GradeSetting(int grade); // shows the glow of grades from 4 on; the last one is that of events

    Ref<SceneObject> Image_NoReg, Image_Complete; // shown if the player lacks this member, or has it
    List<Ref<SceneObject>> _GradeEffect;          // one for each grade from 4 to Spirit::EventGrade
    Ref<Text> Text_Name;
};

class SpiritSetRow : public ListItem {
public:
    void Show(const SpiritSet& set, bool isComplete);

    Ref<Text> Text_Title;
    Ref<SceneObject> Image_Complete;

protected:
    virtual List<Ref<SpiritSetMember>> Members() const = 0;
};

class ListItem_Suho_Sujib_Each : public SpiritSetMember {
public:
    SpiritIcon& Icon() const override;
    Ref<::SuhoIcon> SuhoIcon;
};
class ListItem_Suho_Sujib : public SpiritSetRow {
public:
    List<Ref<::ListItem_Suho_Sujib_Each>> ListItem_Suho_Sujib_Each;

protected:
    List<Ref<SpiritSetMember>> Members() const override;
};

class ListItem_Transform_Sujib_Each : public SpiritSetMember {
public:
    SpiritIcon& Icon() const override;
    Ref<::TransformIcon> TransformIcon;
};
class ListItem_Transform_Sujib : public SpiritSetRow {
public:
    List<Ref<::ListItem_Transform_Sujib_Each>> ListItem_Transform_Sujib_Each;

protected:
    List<Ref<SpiritSetMember>> Members() const override;
};
