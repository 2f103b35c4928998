#include "engine/Ref.h"

#include <cxxabi.h>

MissingReference::MissingReference(const std::string& type) : std::logic_error("Use of a reference to none: " + type) {}

void ThrowMissingReference(const char* type) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type, nullptr, nullptr, &status), &std::free);
    throw MissingReference(status == 0 ? name.get() : type);
}

void ReleaseAnchor(RefAnchor* anchor) {
    if (--anchor->Holders == 0) delete anchor;
}

Referable::Referable() : anchor(new RefAnchor{this, 1, false}) {}

Referable::~Referable() {
    MarkDestroyed();
    ReleaseAnchor(anchor);
}

void Referable::MarkDestroyed() {
    anchor->Destroyed = true;
    anchor->Object = nullptr;
}
