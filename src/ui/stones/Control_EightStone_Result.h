// A board of eight stones: its places, what they give together, and which of the two boards counts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/GrowthActions.h"

class Image;
class ListItem_EightStone;
class Text;
class UICon_EightStone;

class Control_EightStone_Result : public Component {
public:
    // A set has an effect with three, five or all of its stones.
    static constexpr std::array<int, 3> SetSteps{3, 5, StoneBoard::Places};

    // --- The boards. One is shown after a short pause, in which the effects of the other are off. The list of stones
    // beside it is filled then, too.
    void OpenResult(); // the window opens with the board that counts
    void OnClickBlack();
    void OnClickWhite();
    void FirstOpen();    // the player wants to see the board that counts
    void ReceiveBlack(); // shows the black board now; called after the pause, and when the server has changed the board
    void ReceiveWhite();
    void OnClickType(); // the shown board counts from now on

    // --- Setting stones. One request at a time, see PlacedStones
    void EightStoneEquiment(int stone); // the stone replaces the one in its place
    void EightStoneRelease(int stone);
    void EightStoneResult(); // the server has done what was asked last

    // --- Showing
    void EightStoneSprite();              // the stones in their places
    void Set_SetEffectText(int NewIndex); // the board's stats; NewIndex: a stone whose effect on them is shown, or 0
    void TypeChange();                    // shows no longer what was chosen
    void EffectAllOff();
    int CheckEightStoneType = StoneBoard::Black; // the board that is shown; all pages of the window are about it

    List<Ref<ListItem_EightStone>> Slots; // by direction
    List<Ref<Text>> Text_Sign;            // on the free places
    Ref<Image> Image_Black, Image_White, Image_Board;
    Ref<Text> Text_Black, Text_White;
    List<Ref<SceneObject>> EightstoneEffs;    // the effects of the black and the white board alternate
    List<Ref<SceneObject>> EightstoneSetEffs; // by SetSteps
    List<Ref<SceneObject>> Obj_Applied;       // marks the board that counts
    Ref<SceneObject> Button_Applied;          // the button that shows that board
    List<Ref<Text>> Text_SetStat;
    Ref<Text> Text_Set; // the set that has an effect, and what it gives
    Ref<SceneObject> _Obj_StatListNone, Obj_BlackBadge, Obj_WhiteBadge;

    Control_EightStone_Result() : Component(Steps::None) {}

private:
    Ref<UICon_EightStone> Window() const;
    bool CanChangeTo(int board) const;
    void OpenBlackEffect(); // begins the pause before ReceiveBlack
    void OpenWhiteEffect();
    void ShowSoon(int board, const char* then); // then: the action after the pause
    void ShowBoard(int board);                  // at once, with its list
    void DimOtherThan(int board);               // the buttons of the boards
    void ShowApplied();
    void ShowStats();
    List<std::string> StatLines(int other) const;
    void EightstoneEffOff();
    void EightStoneSetEffOff();
    void EightStoneSetEffOn(int index);
    struct Lit {
        int Step = -1; // index in SetSteps; -1 without an effect
        int Set = 0;
    };
    Lit LitSet() const;
    void TellSet(const Lit& lit);
};
