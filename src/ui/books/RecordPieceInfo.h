// The panel of the record book for the chosen piece: the materials that register it, or the option that a registered
// piece has.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class ListItem_RecordOption;
class RectTransform;
class Text;
class _TextData_RecordPiece;
struct Sprite;

// The option of a registered piece. The player can draw new options for it. Then he must choose one of them before he
// can do anything else in the window.
class RecordOptionCon : public Component {
public:
    // Shows the present option; pieceSlotIndex counts from 0.
    void SetOptionList(int chronicleIndex, int pieceSlotIndex);
    void SetOptionList_Reroll(const List<uint32_t>& rerollOptionIndices); // offers drawn options to choose from
    void Set_MaterialCon(const _TextData_RecordPiece* materialItem);
    void Set_Text_Coin(int cost);
    bool IsSelectedOption() const; // false if the player still has to choose; then a message says so
    bool IsChoiceOpen() const { return !bSelect; }
    // The options to choose from, with 0 for an empty row; an empty list if there is no choice.
    List<uint32_t> OpenChoice() const;

    bool bSelect = true; // false while the player has to choose an option
    Ref<ListItem_RecordOption> _Selected_RecordOptionList;
    List<Ref<ListItem_RecordOption>> Listitem_Normal;
    Ref<ItemIcon_New> _Material_Icon;
    Ref<Text> _Text_Cost, _Text_Material, Text_Settled;
    // Both have the same place: the price of a draw, or, while the player chooses, the option that counts until then.
    Ref<SceneObject> Obj_Price, Obj_Settled;
    Ref<Image> _Btn_OptionSelect, _Btn_OptionReroll;

    RecordOptionCon() : Component(Steps::None) {}
};

class RecordPieceInfo : public Component {
public:
    void SetPieceInfo(const _TextData_RecordPiece& piece, const std::shared_ptr<Sprite>& picture, bool bOpen);
    // Offers the options that were drawn for this piece.
    void OfferChoice(const _TextData_RecordPiece& piece, const List<uint32_t>& options);
    void SetButtonState(bool bOpen); // bOpen: the piece is registered, so the buttons for its option are shown
    void ClickRegistPiece();
    void ClickOptionReroll();
    void ClickOptionSelect();
    void ClickOptionProb();
    int IPieceIdx() const;

    Ref<Image> _Img_Piece, _Btn_Regist;
    Ref<Text> _Text_PieceName, _Text_Explain, _Text_Flavor;
    Ref<ItemIcon_New> _PieceIcon;
    Ref<SceneObject> MaterialInfoCon, _Btn_Probability;
    Ref<RecordOptionCon> ObtionTradeCon;
    Ref<RectTransform> _Rect_Scroll;
    Ref<ListItem_RecordOption> _listItem_BasicOption;

    RecordPieceInfo() : Component(Steps::None) {}

private:
    void SetBasicOption();

    const _TextData_RecordPiece* textData = nullptr;
};
