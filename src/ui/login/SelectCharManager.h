// The player's characters on the chosen server: a row for each slot, the chosen character in large with its details,
// and the buttons to enter the world, to delete the character and to go back.
#pragma once

#include "engine/Containers.h"
#include "ui/login/CharacterPanel.h"

class CanvasGroup;
class Graphic;
class Image;
class RectTransform;
class SelectCharManager;
class Text;

struct SelectCharInfo {
    explicit SelectCharInfo(const SP_CharINFO& packet);

    uint32_t charunique;
    int pcid;                        // a row of the character table
    int charJob, charGender, charLv; // a PCJob, a PCSex, and the level
    std::string Name, gName;         // the character's name and that of its clan
    // Server times; the character will be deleted at the first one, unless that is 0.
    uint32_t deleteTimeStamp, uMakeTimeStamp, uSaveTimeStamp;
    int uMapID;    // where it stands
    uint32_t uPos; // its tile there, packed as PackedValues::TileOf reads it
    int iEpisode;  // its episode of the story
};

class SelectCharListItem : public Component {
public:
    void SelectChar();

    enum class Look { Chosen, Other, NoCharacter };
    void Show(Look look);
    void ShowSlot(bool isLocked); // shows a slot without a character
    void ShowCharacter(const SelectCharInfo& who);

    static constexpr int Empty = 0, Locked = -1; // slots without a character
    Ref<SelectCharManager> SCManager;
    int CharNum = Locked; // the character's number, or Empty or Locked
    Ref<SceneObject> ActiveCon_Selected, ActiveCon_NotSelected, ActiveCon_NotChar;
    Ref<Image> Image_Job, Image_Job_N, Image_Lock, Image_Add;
    Ref<Text> Text_LV, Text_LV_N, Text_Name, Text_Name_N, _Text_Lock, _Text_Add;

    SelectCharListItem() : Component(Steps::None) {}
};

class SelectCharManager : public CharacterPanel {
public:
    void SetListItem(int CharSlotCnt); // fills the rows; CharSlotCnt: how many characters the player can have
    void InitListItem();               // hides all rows
    void SelectChar(int CharNum);      // called when the player presses that slot
    void SetSelectChar(int charNum);   // chooses the character, and shows it
    void SelectInfoView();             // the details fade in
    void HideOthers();                 // hides panels that the server screen has left open
    void MoveCharacterCreate();        // leads to the creation of a character
    void GameStart();                  // enters the world with the chosen character
    void CharDelete();                 // asks whether to delete the chosen character, or to restore it
    void CharDelete_ConfirmRecive(bool bConfirm);
    void Close() override { GoBackServerSelect(); }
    void GoBackServerSelect();
    // Asks the server for the characters again. The loading panel covers the screen until they come.
    static void Reload();
    bool IsWhole() const; // false after Reload, until the last character has been received

    Dictionary<int, std::shared_ptr<SelectCharInfo>> m_dicCharInfo; // by number, from 1 in the order of the rows
    // The number of the chosen character, set by SetSelectChar, and its record. The record is kept while the list is
    // loaded again, since it is needed to enter the world.
    int SelectCharNum = 0;
    std::shared_ptr<SelectCharInfo> _SelectChar_Cashing;
    bool _bTween = false;     // the panel has just opened: the details and the buttons still have to come in
    bool _bGameStart = false; // the character is on its way into the world

    List<Ref<SelectCharListItem>> ListItem_Char;
    Ref<Image> Button_Type1_Connect, Image_Job, Image_JobMaterial;
    Ref<RectTransform> _Button_Back;
    List<Ref<RectTransform>> _SelectPanelCon;
    Ref<Text> Text_Name, Text_Guild, Text_Job, Text_Job_En, Text_LV, Text_LastAccess, Text_LastPlace, Text_MakeTime,
        Text_Delete, Text_DeleteInfo;
    Ref<CanvasGroup> DetailCon; // all details of the chosen character
    Ref<SceneObject> Button_Delete, DeleteCharInfoCon, _InkParticle;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    Entering WhoEnters() const override;
    void Leave() override;
    bool HidesArrows() const override { return _bGameStart; }

private:
    std::shared_ptr<SelectCharInfo> Chosen() const;
    void FillRow(int row, int slots);
    void Choose(int CharNum); // marks its row, and shows the character
    void WriteDetails(const SelectCharInfo& who);
    void BringInDetails();
    void ShowTimes(const SelectCharInfo& who);
    void ShowDeletion(const SelectCharInfo& who);
    List<Ref<Graphic>> Details() const;
    Vector2 _ConnetBtn_Pos, _BackBtn_Pos; // where the two buttons stand in the layout
    List<Vector2> panelPlaces;            // and the panels
};
