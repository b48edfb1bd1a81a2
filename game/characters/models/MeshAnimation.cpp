/*
 * Puts stored meshes on renderers to show a chosen moment. A player takes one mesh by index or
 * angle, a frame spreads its parts over several renderers, and a clip can be held at a given
 * fraction.
 */
#include "game/characters/models/MeshAnimation.h"

FIELDS(MeshArrayData, BASE(DataAsset), _array)
ENUM(MeshAnimation::PlayType, Single, Loop, PingPong)
FIELDS(MeshAnimation, BASE(DataAsset), _playType, _speed, _animation)
FIELDS(MeshArrayPlayer, _meshFiter, _data)
FIELDS(Frame, _parts)
ENUM(CharacterAngle, Angle0, Angle45, Angle90, Angle135, Angle180, Angle225, Angle270, Angle315)
FIELDS(AnimationData, BASE(DataAsset), _animationName, _playOnce, _renderTime, _angle0, _angle45, _angle90, _angle135,
       _angle180, _angle225, _angle270, _angle315)
FIELDS(ResCollectorToAnimation, BASE(DataAsset), Active, Full)
FIELDS(AnimationPercentage, BASE(Percentage), _name, _animation)

void MeshArrayPlayer::SetMeshLocalPosition(const Vector3& position) {
    if (_meshFiter) _meshFiter->Object()->SetLocalPosition(position);
}
void MeshArrayPlayer::SetFrame(int index) {
    if (_meshFiter && _data && index >= 0 && index < _data->Length()) _meshFiter->mesh = _data->GetMesh(index);
}
void MeshArrayPlayer::SetFrame(float angle) {
    if (!_meshFiter || !_data) return;
    // The sign is dropped, so -90 shows the same mesh as 90. With 9 meshes, 90 degrees gives 90 /
    // 360 * 8 = 2. The int cast selects the index overload, which refuses the 0 or -1 that an
    // empty array yields.
    SetFrame(int(RoundHalfEven(std::fmod(std::abs(angle), 360.0f) / 360 * float(_data->Length() - 1))));
}

void Frame::ApplyMeshParts(const List<Ref<engine::MeshRenderer>>& filters) const {
    // Walks the renderers, not the parts: a spare renderer gets null, so nothing of the previous
    // frame lingers on it.
    for (int i = 0; i < filters.Count(); i++)
        if (filters[i]) filters[i]->mesh = GetMeshPart(i);
}

Ptr<const List<Frame>> AnimationData::GetFrames(CharacterAngle direction) const {
    // Entry n must be the list for n * 45 degrees: Angle135 reads entry 135 / 45 = 3.
    const List<Frame>* frames[] = {&_angle0,   &_angle45,  &_angle90,  &_angle135,
                                   &_angle180, &_angle225, &_angle270, &_angle315};
    int angle = int(direction);
    return angle >= 0 && angle < 360 && angle % 45 == 0 ? frames[angle / 45] : nullptr;
}

void AnimationPercentage::OnPercentageChanged(float percentage) {
    if (!_animation) return;
    // Started only when another clip or none is loaded, so repeated changes don't restart it.
    if (!_animation->Clip() || _animation->Clip()->name != _name) _animation->PlayClip(_name);
    // Paused so that only the percentage moves it: 0.25 of a length of 2 is time 0.5.
    _animation->Pause();
    _animation->SetTime(percentage * _animation->Length());
}
