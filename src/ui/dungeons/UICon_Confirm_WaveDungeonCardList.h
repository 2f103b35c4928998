// Cards to choose from between two waves.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;
class _TextData_WaveCardInfo;

class ListItem_AbilityCard : public ListItem {
public:
    void ClickListItem() override; // chooses it
    void SetList(int index);
    // The chosen card comes forward, the others go.
    void Play(bool isChosen, std::function<void()> onComplete);

    Ref<Image> Img_Icon;
    Ref<Text> Text_Title, Text_Explain;
    List<Ref<SceneObject>> _Obj_Effs; // by rank
    int _Index = 0;
    const _TextData_WaveCardInfo* cardInfo = nullptr;
};

class UICon_Confirm_WaveDungeonCardList : public UICon {
public:
    using UICon::Open;
    void Open(const List<int>& index);
    void PlaySelectAnimationsAndClose(int selectedIndex);
    void UnLockBG();

    List<Ref<ListItem_AbilityCard>> listItem_AbilityCards;
    Ref<Image> Img_Lock; // takes all touches while the cards are dealt

protected:
    void Enabled() override;

private:
    Routine PlayCardDrawSounds();
};
