// What the player has ever collected of each tablet. Every step of a collection gives stats for good.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class InfinitScroll;
class Slider;
class Text;
class UIMultiScrollRectClass;
class _TextData_MapaeCollectionInfo;

class ListItem_MapaeCollection : public ListItem {
public:
    void SetCollectionInfo(const _TextData_MapaeCollectionInfo& data, int count); // so many were collected

    Ref<Image> Image_Icon, Image_Rank, Image_RankEff;
    Ref<SceneObject> Obj_Complete, Obj_NotOwned;
    Ref<Text> Text_Name, Text_Progress;
    Ref<Slider> Slider_Progress;
    List<Ref<Image>> List_DiamondsImage; // the first for having it at all, then one for each step
    List<Ref<Text>> List_ConditionsText, List_EffectsText;
    Ref<UIMultiScrollRectClass> ScrollView_Effects;

private:
    void ShowStep(const _TextData_MapaeCollectionInfo& data, int step, const Color& color);
    void ShowProgress(int count, int last);
};

class MapaeCollectionCon : public Component {
public:
    void Open();
    void AddGradeList(std::optional<int> rank); // without one all
    void SetEachCollectionList(const Ref<ListItem_MapaeCollection>& listItem, int index);

    // --- What all collections give together
    void SetAllEffect();
    void CollectEffects(int index, int count);
    void SetText();

    Dictionary<int, int> dic_AllEff; // by stat
    List<int> list_collection;
    Ref<Text> Text_AllEffect, Text_AllEffectValue;
    Ref<InfinitScroll> infiniteScroll_Collect;

    MapaeCollectionCon() : Component(Steps::None) {}
};
