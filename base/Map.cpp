/*
 * Keeps the bucket chains and the chain of free places in step, both through the same link field.
 * Take prefers a freed place and grows the table only when none is left.
 */
#include "base/Map.h"

HashPlaces::HashPlaces(HashPlaces&& other) noexcept { *this = std::move(other); }

HashPlaces& HashPlaces::operator=(HashPlaces&& other) {
    links_ = std::move(other.links_);
    buckets_ = std::move(other.buckets_);
    firstFree_ = std::exchange(other.firstFree_, 0);
    free_ = std::exchange(other.free_, 0);
    return *this;
}

int HashPlaces::Take(size_t hash) {
    int place = firstFree_ - 1;
    if (place >= 0) {
        // Undoes the coding of Free: a link of -6 gives 4, which is place 3.
        firstFree_ = -(links_[place].next + 2);
        free_--;
    } else {
        if (links_.Count() >= buckets_.Count()) Rehash();
        place = links_.Count();
        links_.Add({});
    }
    // The bucket is looked up only after a possible Rehash, which changes the bucket count.
    uint32_t mixed = Mix(hash);
    int& bucket = buckets_[BucketOf(mixed)];
    links_[place] = {bucket, mixed};
    bucket = place;
    return place;
}

void HashPlaces::Free(int place) {
    // Walking by the address of the link treats the bucket's head and later links alike.
    int* link = &buckets_[BucketOf(links_[place].hash)];
    while (*link != place) link = &links_[*link].next;
    *link = links_[place].next;
    links_[place].next = -2 - firstFree_;  // free places form a chain of their own
    firstFree_ = place + 1;
    free_++;
}

void HashPlaces::Forget() {
    links_.Clear();
    buckets_.Clear();
    firstFree_ = free_ = 0;
}

// Only while no place is free.
void HashPlaces::Rehash() {
    // Doubling from 8 keeps the count a power of two, as BucketOf needs.
    int count = buckets_.Empty() ? 8 : buckets_.Count() * 2;
    links_.Reserve(count);
    buckets_.Clear();
    buckets_.Resize(count, -1);
    for (int place = 0; place < links_.Count(); place++) {
        int& bucket = buckets_[BucketOf(links_[place].hash)];
        links_[place].next = bucket;
        bucket = place;
    }
}
