// The panel of the record book for the chosen piece: what registers it, or the option that it has got.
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

// The option of a registered piece. It can be drawn anew; then one of the drawn ones has to be chosen before anything
// else is done in the window.
class RecordOptionCon : public Component {
public:
    void SetOptionList(int chronicleIndex, int pieceSlotIndex);           // the settled one; pieces count from 0
    void SetOptionList_Reroll(const List<uint32_t>& rerollOptionIndices); // one of them can be chosen
    void Set_MaterialCon(const _TextData_RecordPiece* materialItem);
    void Set_Text_Coin(int cost);
    bool IsSelectedOption() const; // tells the player when a choice is open
    bool IsChoiceOpen() const { return !bSelect; }
    List<uint32_t> OpenChoice() const; // its options, with 0 for a row without one; none when nothing is to be chosen

    bool bSelect = true; // nothing is to be chosen
    Ref<ListItem_RecordOption> _Selected_RecordOptionList;
    List<Ref<ListItem_RecordOption>> Listitem_Normal;
    Ref<ItemIcon_New> _Material_Icon;
    Ref<Text> _Text_Cost, _Text_Material, Text_Settled;
    Ref<SceneObject> Obj_Price, Obj_Settled; // in one place: what drawing costs, or the option that counts until then
    Ref<Image> _Btn_OptionSelect, _Btn_OptionReroll;

    RecordOptionCon() : Component(Steps::None) {}
};

class RecordPieceInfo : public Component {
public:
    void SetPieceInfo(const _TextData_RecordPiece& piece, const std::shared_ptr<Sprite>& picture, bool bOpen);
    void OfferChoice(const _TextData_RecordPiece& piece, const List<uint32_t>& options); // that were drawn for it
    void SetButtonState(bool bOpen); // of a registered piece, or of one that can be registered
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
