// The cards between two waves of the wave dungeon, of which the player chooses one.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;
class _TextData_WaveCardInfo;

class ListItem_AbilityCard : public ListItem {
public:
    void ClickListItem() override; // chooses the card
    void SetList(int index);       // shows that card
    // The chosen card grows, the others shrink and disappear.
    void Play(bool isChosen, std::function<void()> onComplete);

    Ref<Image> Img_Icon;
    Ref<Text> Text_Title, Text_Explain;
    List<Ref<SceneObject>> _Obj_Effs; // one effect for each rank
    int _Index = 0;                   // the card's key in the table of cards
    const _TextData_WaveCardInfo* cardInfo = nullptr;
};

class UICon_Confirm_WaveDungeonCardList : public UICon {
public:
    using UICon::Open;
    void Open(const List<int>& index); // the cards, as keys of their table
    void PlaySelectAnimationsAndClose(int selectedIndex);
    void UnLockBG(); // lets the player choose

    List<Ref<ListItem_AbilityCard>> listItem_AbilityCards;
    Ref<Image> Img_Lock; // blocks all touches for half a second after the cards appear

protected:
    void Enabled() override;

private:
    Routine PlayCardDrawSounds();
};
