/*
 * Translates SDL's key codes into the program's own, and those into names for display. Both
 * directions first handle the runs of neighbouring keys by arithmetic, then search one shared
 * table for the rest. So a key outside these runs needs only one new row there to be both
 * recognised and named.
 */
#include "engine/draw/KeyCode.h"

#include <SDL_keycode.h>

namespace {
struct KeyPair {
    SDL_Keycode Theirs;
    KeyCode Ours;
    const char* Name;
};

// Space and Delete stand here because the ranges of characters below leave out both ends. The
// search takes the first match, so each key should have only one row.
const KeyPair specialKeys[] = {
    {SDLK_BACKSPACE, KeyCode::Backspace, "Backspace"},
    {SDLK_TAB, KeyCode::Tab, "Tab"},
    {SDLK_RETURN, KeyCode::Return, "Enter"},
    {SDLK_PAUSE, KeyCode::Pause, "Pause"},
    {SDLK_ESCAPE, KeyCode::Escape, "Esc"},
    {SDLK_SPACE, KeyCode::Space, "Space"},
    {SDLK_DELETE, KeyCode::Delete, "Del"},
    {SDLK_KP_PERIOD, KeyCode::KeypadPeriod, "Num ."},
    {SDLK_KP_DIVIDE, KeyCode::KeypadDivide, "Num /"},
    {SDLK_KP_MULTIPLY, KeyCode::KeypadMultiply, "Num *"},
    {SDLK_KP_MINUS, KeyCode::KeypadMinus, "Num -"},
    {SDLK_KP_PLUS, KeyCode::KeypadPlus, "Num +"},
    {SDLK_KP_ENTER, KeyCode::KeypadEnter, "Num Enter"},
    {SDLK_KP_EQUALS, KeyCode::KeypadEquals, "Num ="},
    {SDLK_UP, KeyCode::UpArrow, "▲"},
    {SDLK_DOWN, KeyCode::DownArrow, "▼"},
    {SDLK_RIGHT, KeyCode::RightArrow, "▶"},
    {SDLK_LEFT, KeyCode::LeftArrow, "◀"},
    {SDLK_INSERT, KeyCode::Insert, "Ins"},
    {SDLK_HOME, KeyCode::Home, "Home"},
    {SDLK_END, KeyCode::End, "End"},
    {SDLK_PAGEUP, KeyCode::PageUp, "PgUp"},
    {SDLK_PAGEDOWN, KeyCode::PageDown, "PgDn"},
    {SDLK_CAPSLOCK, KeyCode::CapsLock, "Caps"},
    {SDLK_RSHIFT, KeyCode::RightShift, "Right Shift"},
    {SDLK_LSHIFT, KeyCode::LeftShift, "Shift"},
    {SDLK_RCTRL, KeyCode::RightControl, "Right Ctrl"},
    {SDLK_LCTRL, KeyCode::LeftControl, "Ctrl"},
    {SDLK_RALT, KeyCode::RightAlt, "Right Alt"},
    {SDLK_LALT, KeyCode::LeftAlt, "Alt"},
};

// Some keys follow each other, as F1 to F12 do.
KeyCode Following(KeyCode first, int count) {
    // Only right while the values of KeyCode follow each other without a gap, in the same order as
    // SDL's.
    return static_cast<KeyCode>(static_cast<int>(first) + count);
}
// The reverse of Following: F3 is 2 places behind F1.
int PlaceBehind(KeyCode first, KeyCode key) {
    return static_cast<int>(key) - static_cast<int>(first);
}
} // namespace

std::string KeyName(KeyCode key) {
    // Must come before the range of characters, so that letters are named by capitals: two places
    // behind A gives "C".
    if (key >= KeyCode::A && key <= KeyCode::Z)
        return std::string(1, static_cast<char>('A' + PlaceBehind(KeyCode::A, key)));
    // Here the value of the key is the character itself, as KeyOfSystem passes it on unchanged.
    if (key > KeyCode::Space && key < KeyCode::Delete) return std::string(1, static_cast<char>(key));
    if (key >= KeyCode::F1 && key <= KeyCode::F12) return fmt::format("F{}", 1 + PlaceBehind(KeyCode::F1, key));
    if (key >= KeyCode::Keypad0 && key <= KeyCode::Keypad9)
        return fmt::format("Num {}", PlaceBehind(KeyCode::Keypad0, key));
    for (const KeyPair& pair : specialKeys)
        if (pair.Ours == key) return pair.Name;
    // An empty name tells the caller that the key has none.
    return {};
}

// SDL's codes from 33 to 126 are ASCII characters and keep their number. A letter key has the code
// of its small letter, 97 for A.
KeyCode KeyOfSystem(int32_t key) {
    if (key > SDLK_SPACE && key < SDLK_DELETE) return static_cast<KeyCode>(key);
    // The code of F5 is 4 more than that of F1, which gives KeyCode::F5.
    if (key >= SDLK_F1 && key <= SDLK_F12) return Following(KeyCode::F1, key - SDLK_F1);
    if (key >= SDLK_KP_1 && key <= SDLK_KP_9) return Following(KeyCode::Keypad1, key - SDLK_KP_1);
    // SDL puts the keypad's 0 behind its 9, while KeyCode has it in front of 1. So it can't be
    // part of the range above.
    if (key == SDLK_KP_0) return KeyCode::Keypad0;
    for (const KeyPair& pair : specialKeys)
        if (pair.Theirs == key) return pair.Ours;
    // Keys without a counterpart end here, such as F13.
    return KeyCode::None;
}
