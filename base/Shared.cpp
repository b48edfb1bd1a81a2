/*
 * Holds a record of whatever type through a std::shared_ptr<void>. The constructor that takes a
 * holder shares that holder's count while pointing at the record as another type.
 */
#include "base/Shared.h"

AnyShared::AnyShared(void* record, void (*destroy)(void*)) : record_(record, destroy) {}
AnyShared::AnyShared(std::shared_ptr<void> record) : record_(std::move(record)) {}
AnyShared::AnyShared(const AnyShared& holder, void* record) : record_(holder.record_, record) {}
AnyShared::AnyShared(const AnyShared& other) = default;
AnyShared::AnyShared(AnyShared&& other) noexcept = default;
AnyShared& AnyShared::operator=(const AnyShared& other) = default;
AnyShared& AnyShared::operator=(AnyShared&& other) = default;
AnyShared::~AnyShared() = default;
void AnyShared::Reset() { record_.reset(); }
