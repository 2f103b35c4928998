// Cards with the results of joining talismans or mounts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class SpriteAnimController;
class Text;

// A card that lies face down. After a press it shows different pictures for three seconds, then its own.
class CombineResultCard : public Component {
public:
    void ClickResult(); // turns the card
    bool IsOpen() const { return state == State::Open; }
    int Dealt() const { return shown; } // the result, also while the card lies face down

    Ref<Image> Image_Deco_C; // the back of the card
    Ref<SpriteAnimController> Image_ClickEff;
    Ref<Text> Text_Name;
    std::function<void()> Opened; // called when it shows its own picture

    CombineResultCard() : Component(Steps::None) {}

protected:
    void Deal(int id);                   // lays the card face down; id: its result
    void ShowFace();                     // shows the card's picture at once
    virtual List<int> Known() const = 0; // everything that could have come out
    virtual void ShowPicture(int id) = 0;
    virtual void ShowName(int id) = 0;

private:
    Routine Shuffle();
    void Flash();

    int shown = 0; // what the card shows in the end
    enum class State { FaceDown, Shuffling, Open };
    State state = State::FaceDown;
    RunningRoutine corRoutine;
};
class ListItem_BuJeogCombineResult : public CombineResultCard {
public:
    void SetCard(int bidx);
    void BuJeogCardChangeEffEnd() { ShowFace(); } // shows the result even if the card wasn't pressed

    Ref<::ItemIcon> ItemIcon;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};
class ListItem_HorseCombineResult : public CombineResultCard {
public:
    void SetCard(int hidx);
    void HorseCardChangeEffEnd() { ShowFace(); } // shows the result even if the card wasn't pressed

    Ref<Image> Image_Horse;

protected:
    List<int> Known() const override;
    void ShowPicture(int id) override;
    void ShowName(int id) override;
};
