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

void MeshArrayPlayer::SetMeshLocalPosition(const Vector3& position) { UNBUILT; }
void MeshArrayPlayer::SetFrame(int index) { UNBUILT; }
void MeshArrayPlayer::SetFrame(float angle) { UNBUILT; }
void Frame::ApplyMeshParts(const List<Ref<engine::MeshRenderer>>& filters) const { UNBUILT; }
Ptr<const List<Frame>> AnimationData::GetFrames(CharacterAngle direction) const { return UNBUILT; }
void AnimationPercentage::OnPercentageChanged(float percentage) { UNBUILT; }
