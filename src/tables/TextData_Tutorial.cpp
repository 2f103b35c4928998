/*
 * Hands out the tutorial table that TextDataHolder keeps; nothing here fills it.
 */
#include "tables/TextData_Tutorial.h"

#include "tables/TextDataHolder.h"

TextData_Tutorial& TextDataHolder::GetTextData_Tutorial() {
    return Held<TextData_Tutorial>();
}
