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
// can do anything else in the window, even if he closes it in between.
class RecordOptionCon : public Component {
public:
    // The piece for which options were drawn; null if the player has nothing to choose.
    static const _TextData_RecordPiece* PieceToChooseFor();
    static bool IsChoiceOpen() { return PieceToChooseFor() != nullptr; }
    static bool IsSelectedOption(); // whether the player may do something else; if not, it calls AskToChoose
    static void AskToChoose();      // a message tells him to choose first

    // Shows the present option; pieceSlotIndex counts from 0.
    void SetOptionList(int chronicleIndex, int pieceSlotIndex);
    void SetOptionList_Reroll(const List<uint32_t>& rerollOptionIndices); // offers drawn options to choose from
    void Choose(const Ref<ListItem_RecordOption>& option); // marks a drawn option; the button then settles on it
    // What it costs to draw new options.
    void Set_MaterialCon(const _TextData_RecordPiece* materialItem);
    void Set_Text_Coin(int cost);

    Ref<ListItem_RecordOption> _Selected_RecordOptionList; // the drawn option that the player has chosen
    List<Ref<ListItem_RecordOption>> Listitem_Normal;
    Ref<ItemIcon_New> _Material_Icon;
    Ref<Text> _Text_Cost, _Text_Material;
    Ref<Image> _Btn_OptionSelect, _Btn_OptionReroll;
    Ref<SceneObject> Obj_Price; // what a draw costs; gives its place to _Btn_OptionSelect while he chooses

    RecordOptionCon() : Component(Steps::None) {}
};

class RecordPieceInfo : public Component {
public:
    // bOpen: the piece is registered
    void SetPieceInfo(const _TextData_RecordPiece& piece, const std::shared_ptr<Sprite>& picture, bool bOpen);
    void ShowMeans();                // the bag has changed: shows what the player can pay now
    void OfferChoice();              // offers the drawn options to choose from
    void SetButtonState(bool bOpen); // shows the buttons that such a piece has use for now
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
    void ShowPriceOfDraw(const _TextData_RecordPiece& piece);

    const _TextData_RecordPiece* textData = nullptr;
};
